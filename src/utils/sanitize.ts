type Fields = Record<string, unknown>;

const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value) && !(value instanceof Error);

/** Whether `initial` has an array or object where this value is something else. */
function hasWrongType(value: unknown, initial: unknown): boolean {
  if (Array.isArray(initial)) {
    return !Array.isArray(value);
  }
  return isRecord(initial) && !isRecord(value);
}

/**
 * Removes data that would crash a selector or a screen: null array entries at any depth, and a value of the wrong type
 * where `initial` has an array or object (the previous value is kept). Valid parts keep their identity, and parts
 * unchanged since `previous` are skipped. It reads all that is restored at launch, so it copies only what it changes.
 */
export function sanitize<Value>(value: Value, previous?: unknown, initial?: unknown): Value {
  if (value === previous || value === initial || value === undefined) {
    return value;
  }
  if (hasWrongType(value, initial)) {
    return (previous ?? initial) as Value;
  }
  if (Array.isArray(value)) {
    return sanitizeEntries(value, previous) as Value;
  }
  return isRecord(value) ? sanitizeFields(value, previous, initial) : value;
}

function sanitizeEntries(list: unknown[], previous: unknown): unknown[] {
  const known = Array.isArray(previous) ? new Set<unknown>(previous) : undefined;
  const entries = list.map(entry => (known?.has(entry) ? entry : sanitize(entry)));
  const isClean = entries.every((entry, index) => entry != null && Object.is(entry, list[index]));
  return isClean ? list : entries.filter(entry => entry != null);
}

function sanitizeFields<Record extends Fields>(record: Record, previous: unknown, initial: unknown): Record {
  const previousFields = isRecord(previous) ? previous : undefined;
  const initialFields = isRecord(initial) ? initial : undefined;
  let changed: [string, unknown][] | undefined;
  for (const name of Object.keys(record)) {
    const field = record[name];
    const sanitizedField = sanitize(field, previousFields?.[name], initialFields?.[name]);
    if (!Object.is(sanitizedField, field)) {
      (changed ??= []).push([name, sanitizedField]);
    }
  }
  return changed ? { ...record, ...Object.fromEntries(changed) } : record;
}
