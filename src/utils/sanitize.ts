type Fields = Record<string, unknown>;

const isRecord = (value: unknown): value is Fields =>
  Object.prototype.toString.call(value) === '[object Object]' && !(value instanceof Error);

/**
 * Removes data that would crash a selector or a screen: null array entries at any depth, and a value of the wrong type
 * where `initial` has an array or object (the previous value is kept). Valid parts keep their identity, and parts
 * unchanged since `previous` are skipped.
 */
export function sanitize<Value>(value: Value, previous?: unknown, initial?: unknown): Value {
  if (value === previous || value === initial || value === undefined) {
    return value;
  }
  if (Array.isArray(initial) ? !Array.isArray(value) : isRecord(initial) && !isRecord(value)) {
    return (previous ?? initial) as Value;
  }
  if (Array.isArray(value)) {
    const known = new Set(Array.isArray(previous) ? previous : []);
    const entries = value.filter(entry => entry != null).map(entry => (known.has(entry) ? entry : sanitize(entry)));
    const isUnchanged =
      entries.length === value.length && entries.every((entry, index) => Object.is(entry, value[index]));
    return isUnchanged ? value : (entries as Value);
  }
  if (isRecord(value)) {
    const fieldOf = (record: unknown, name: string) => (isRecord(record) ? record[name] : undefined);
    const fields = Object.entries(value).map(
      ([name, field]) => [name, sanitize(field, fieldOf(previous, name), fieldOf(initial, name))] as const,
    );
    return fields.every(([name, field]) => Object.is(field, value[name]))
      ? value
      : (Object.fromEntries(fields) as Value);
  }
  return value;
}
