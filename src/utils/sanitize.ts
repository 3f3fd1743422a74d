type Fields = Record<string, unknown>;

const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value) && !(value instanceof Error);

/**
 * Removes data that would crash a selector or a screen: null array entries at any depth, and a value of the wrong type
 * where `initial` has an array or object (the previous value is kept). Valid parts keep their identity, and parts
 * unchanged since `previous` are skipped. It reads all that is restored at launch, so it copies only what it changes.
 */
export function sanitize<Value>(value: Value, previous?: unknown, initial?: unknown): Value {
  if (value === previous || value === initial || value === undefined) {
    return value;
  }
  if (Array.isArray(initial) ? !Array.isArray(value) : isRecord(initial) && !isRecord(value)) {
    return (previous ?? initial) as Value;
  }
  if (Array.isArray(value)) {
    const known = Array.isArray(previous) ? new Set<unknown>(previous) : undefined;
    const entries = value.map(entry => (known?.has(entry) ? entry : sanitize(entry)));
    const isClean = entries.every((entry, index) => entry != null && Object.is(entry, value[index]));
    return isClean ? value : (entries.filter(entry => entry != null) as Value);
  }
  if (!isRecord(value)) {
    return value;
  }
  const previousFields = isRecord(previous) ? previous : undefined;
  const initialFields = isRecord(initial) ? initial : undefined;
  let changed: [string, unknown][] | undefined;
  for (const name of Object.keys(value)) {
    const field = value[name];
    const sanitizedField = sanitize(field, previousFields?.[name], initialFields?.[name]);
    if (!Object.is(sanitizedField, field)) {
      (changed ??= []).push([name, sanitizedField]);
    }
  }
  return changed ? { ...value, ...Object.fromEntries(changed) } : value;
}
