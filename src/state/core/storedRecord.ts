import type { KeyValueStorage } from '@/platform/storage/types';
import { sanitize } from '@/utils/sanitize';

type Fields = Record<string, unknown>;

const kindOf = (value: unknown) => (value === null ? 'null' : Array.isArray(value) ? 'list' : typeof value);

// Written inline, they would be created anew for each stored value.
const STATUS = /status/i;
const FLAG = /loading|refreshing|deleting|muting|^isRating$/i;

/** No request or open screen survives a restart, so the persisted flags and statuses that track one are dropped. */
const isInFlightFlag = (name: string, value: unknown) =>
  typeof value === 'string' ? value.startsWith('REQUEST') && STATUS.test(name) : FLAG.test(name);

/** A text without any of these holds no such flag. Some names lack their first letter, which may be a capital one. */
const TRACES = ['REQUEST', 'oading', 'efreshing', 'eleting', 'uting', 'isRating'];

function readField(name: string, text: string): unknown {
  // Calling a reviver for each value takes most of the time.
  return FLAG.test(name) || TRACES.some(trace => text.includes(trace))
    ? JSON.parse(text, (inner, value) => (isInFlightFlag(inner || name, value) ? undefined : value))
    : JSON.parse(text);
}

interface RecordAddress {
  key: string;
  storage: KeyValueStorage;
}

interface RecordFormat extends RecordAddress {
  version: number;
  serialize: (field: unknown, name: string) => string | undefined;
}

/** Writes the format of redux-persist, which earlier versions of the app used. */
export async function writeRecord({ storage, key, version, serialize }: RecordFormat, fields: Fields): Promise<void> {
  const texts = Object.entries(fields).map(([name, field]) => [name, serialize(field, name)]);
  const _persist = JSON.stringify({ version, rehydrated: true });
  await storage.setItem(`persist:${key}`, JSON.stringify({ ...Object.fromEntries(texts), _persist }));
}

function parseRecord(text: string): Fields | null {
  const record: unknown = JSON.parse(text);
  if (kindOf(record) !== 'object') {
    return null;
  }
  const fields = Object.entries(record as Record<string, string>);
  return Object.fromEntries(fields.map(([name, field]) => [name, readField(name, field)]));
}

/** Resolves with `null` for a missing or damaged record. Rejects only if the storage does, which may still hold it. */
export async function readRecord({ storage, key }: RecordAddress): Promise<Fields | null> {
  const text = await storage.getItem(`persist:${key}`);
  try {
    return text ? parseRecord(text) : null;
  } catch {
    return null;
  }
}

/**
 * Merges persisted fields into a slice. Skips those whose type differs from the initial value's, and those that an action
 * has already changed.
 */
export function restoreFields<State extends object>(state: State, initial: State, stored: unknown): State {
  if (kindOf(stored) !== 'object') {
    return state;
  }
  const current = state as Fields;
  const known = initial as Fields;
  const validFields = Object.entries(stored as Fields).filter(
    ([name, value]) =>
      value !== undefined &&
      current[name] === known[name] &&
      (known[name] == null || kindOf(value) === kindOf(known[name])),
  );
  return sanitize({ ...state, ...Object.fromEntries(validFields) }, state, initial);
}
