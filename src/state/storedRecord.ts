import type { PersistConfig, PersistedState } from 'redux-persist';

import { sanitizeState } from './sanitizeState';

type Fields = Record<string, unknown>;

const kindOf = (value: unknown) => (value === null ? 'null' : Array.isArray(value) ? 'list' : typeof value);

/** No request outlives the app: what a record says about one still running is passed over. */
const isRunning = (name: string, value: unknown) =>
  typeof value === 'string'
    ? /status/i.test(name) && value.startsWith('REQUEST')
    : /loading|refreshing|deleting|muting/i.test(name);

function readField(name: string, text: string): unknown {
  return JSON.parse(text, (inner, value) => (isRunning(inner || name, value) ? undefined : value));
}

/** Rejects when the record can't be read, which leaves the state as it began. */
export async function readRecord({ storage, key }: Pick<PersistConfig<unknown>, 'storage' | 'key'>) {
  const text: string | null = await storage.getItem(`persist:${key}`);
  if (!text) {
    return undefined;
  }
  const record: unknown = JSON.parse(text);
  if (kindOf(record) !== 'object') {
    throw new Error(`The record ${key} is damaged`);
  }
  const fields = Object.entries(record as Record<string, string>);
  return Object.fromEntries(fields.map(([name, field]) => [name, readField(name, field)])) as PersistedState;
}

/** Lays stored fields over a slice's initial state, but for those of another kind than they begin with. */
export function restoreFields<State extends object>(initial: State, stored: unknown): State {
  if (kindOf(stored) !== 'object') {
    return initial;
  }
  const known = initial as Fields;
  const fitting = Object.entries(stored as Fields).filter(
    ([name, value]) => value !== undefined && (known[name] == null || kindOf(value) === kindOf(known[name])),
  );
  return sanitizeState({ ...initial, ...Object.fromEntries(fitting) }, initial, initial);
}
