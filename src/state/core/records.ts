import { deviceStorage, secureStorage } from '@/platform/storage/storage';
import type { KeyValueStorage } from '@/platform/storage/types';

import type { Slice } from './slice';

export type Fields = Record<string, unknown>;
export type State = Record<string, object>;
export type Slices = Record<string, Slice>;

/** A part of the state, and the record that stores it. */
interface RecordDefinition {
  key: string;
  storage: KeyValueStorage;
  version: number;
  /** The fields to store. While they are equal, the record isn't written. */
  fieldsOf: (state: State) => Fields;
  /** The fields that cache backend responses, in a record that also holds others. */
  cached?: string[];
  serialize: (field: unknown, name: string) => string | undefined;
  /** What to restore, by slice. */
  slicesOf: (stored: Fields, hasCrashed: boolean) => Fields;
}

export const filterFields = (fields: object, test: (name: string) => boolean): Fields =>
  Object.fromEntries(Object.entries(fields).filter(([name]) => test(name)));

const ownRecord = (name: string, { record, isSecret, only, except, cached, migrate }: Slice): RecordDefinition => ({
  key: record!,
  storage: isSecret ? secureStorage : deviceStorage,
  version: 1,
  fieldsOf: state => filterFields(state[name]!, field => only?.includes(field) ?? !except?.includes(field)),
  cached,
  serialize: field => JSON.stringify(field),
  slicesOf({ _persist, ...stored }, hasCrashed) {
    const fields = hasCrashed ? filterFields(stored, field => !cached?.includes(field)) : stored;
    const hasVersion = Boolean((_persist as { version?: number } | undefined)?.version);
    return { [name]: migrate && !hasVersion ? migrate(fields) : fields };
  },
});

/** Holds all slices without a record of their own. They are a cache, which is discarded after a crash. */
function rootRecord(slices: Slices): RecordDefinition {
  const isInRoot = (name: string) => !slices[name]?.record;
  const texts = new WeakMap<object, string>();
  return {
    key: 'root',
    storage: deviceStorage,
    version: 3,
    fieldsOf: state => filterFields(state, isInRoot),
    // Any change rewrites the whole record, so unchanged slices keep their text.
    serialize(field, name) {
      const state = field as object;
      const text = texts.get(state) ?? JSON.stringify(slices[name]!.trim?.(state) ?? state);
      texts.set(state, text);
      return text;
    },
    slicesOf: (stored, hasCrashed) => (hasCrashed ? {} : filterFields(stored, isInRoot)),
  };
}

export const recordsOf = (slices: Slices): RecordDefinition[] => [
  ...Object.entries(slices).flatMap(([name, slice]) => (slice.record ? [ownRecord(name, slice)] : [])),
  rootRecord(slices),
];
