import { createAction } from '@reduxjs/toolkit';
import { shallowEqual } from 'react-redux';
import { type Action, combineReducers, type Reducer, type Store } from 'redux';

import { deviceStorage, secureStorage } from '@/platform/storage/storage';
import type { KeyValueStorage } from '@/platform/storage/types';
import { crashFlag } from '@/state/recovery/crashFlag';

import type { Slice } from './slice';
import { readRecord, restoreFields } from './storedRecord';

type Fields = Record<string, unknown>;
type State = Record<string, object>;
type Slices = Record<string, Slice>;
type StateOf<Table extends Slices> = { [Name in keyof Table]: ReturnType<Table[Name]['reducer']> };

const ignore = () => undefined;

const RestoreAction = createAction<State>('@@persist/RESTORE');

export function reducerOf<Table extends Slices>(slices: Table): Reducer<StateOf<Table>, Action> {
  const reducers = Object.entries(slices).map(([name, { reducer }]) => [name, reducer]);
  const combined = combineReducers(Object.fromEntries(reducers)) as Reducer<StateOf<Table>, Action>;
  return (state, action) =>
    state && RestoreAction.match(action) ? { ...state, ...action.payload } : combined(state, action);
}

interface StoredRecord {
  key: string;
  storage: KeyValueStorage;
  version: number;
  /** What the record holds: a slice's fields, or the slices without a record of their own. */
  fieldsOf: (state: State) => Fields;
  serialize: (field: unknown, name: string) => string | undefined;
  /** What the app can use of the stored fields. */
  select: (stored: Fields, hasCrashed: boolean) => Fields | undefined;
  restore: (fields: Fields, state: State) => State;
}

const filterFields = (fields: object, test: (name: string) => boolean): Fields =>
  Object.fromEntries(Object.entries(fields).filter(([name]) => test(name)));

const ownRecord = (name: string, { only, except, cached, migrate, ...slice }: Slice): StoredRecord => ({
  key: slice.record!,
  storage: slice.isSecret ? secureStorage : deviceStorage,
  version: 1,
  fieldsOf: state => filterFields(state[name]!, field => only?.includes(field) ?? !except?.includes(field)),
  serialize: field => JSON.stringify(field),
  select({ _persist, ...stored }, hasCrashed) {
    const fields = hasCrashed ? filterFields(stored, field => !cached?.includes(field)) : stored;
    const isOld = !(_persist as { version: number } | undefined)?.version;
    return migrate && isOld ? ({ ...migrate(fields) } as Fields) : fields;
  },
  restore: (fields, state) => ({ [name]: restoreFields(state[name]!, fields) }),
});

/** A cache, which is discarded after a crash. */
function rootRecord(slices: Slices): StoredRecord {
  const names = Object.keys(slices).filter(name => !slices[name]!.record);
  const texts = new WeakMap<object, string>();
  return {
    key: 'root',
    storage: deviceStorage,
    version: 3,
    fieldsOf: state => Object.fromEntries(names.map(name => [name, state[name]])),
    // Sessions are secret. Unchanged slices keep their text, since any change rewrites the whole record.
    serialize(slice, name) {
      const fields = slice as Fields;
      const text =
        texts.get(fields) ?? JSON.stringify({ ...(slices[name]!.trim?.(fields) ?? fields), session: undefined });
      texts.set(fields, text);
      return text;
    },
    select: (stored, hasCrashed) => (hasCrashed ? undefined : stored),
    restore: (fields, state) =>
      Object.fromEntries(names.map(name => [name, restoreFields(state[name]!, fields[name])])),
  };
}

/** The format is that of redux-persist, which earlier versions of the app used. */
async function write({ key, storage, version, serialize }: StoredRecord, fields: Fields): Promise<void> {
  const texts = Object.entries(fields).map(([name, field]) => [name, serialize(field, name)]);
  const record = { ...Object.fromEntries(texts), _persist: JSON.stringify({ version, rehydrated: true }) };
  await storage.setItem(`persist:${key}`, JSON.stringify(record));
}

/** Restores the stored state with one action, and then stores each change. */
export function persist(store: Pick<Store<State>, 'getState' | 'dispatch' | 'subscribe'>, slices: Slices) {
  const records = [
    ...Object.entries(slices).flatMap(([name, slice]) => (slice.record ? [ownRecord(name, slice)] : [])),
    rootRecord(slices),
  ];
  const initial = store.getState();
  const saved = new Map<StoredRecord, Fields>();
  const writes = new Map<StoredRecord, Promise<void>>();
  let timer: ReturnType<typeof setTimeout> | undefined;

  /** Stores the changes at once. */
  async function flush(): Promise<void> {
    clearTimeout(timer);
    timer = undefined;
    for (const record of records) {
      const fields = record.fieldsOf(store.getState());
      if (!shallowEqual(fields, saved.get(record))) {
        saved.set(record, fields);
        writes.set(record, write(record, fields).catch(ignore));
      }
    }
    await Promise.all(writes.values());
  }

  async function restore(): Promise<void> {
    const crashed = crashFlag.isSet();
    const stored = await Promise.all(
      records.map(async record => {
        try {
          const fields = await readRecord(record);
          return fields && record.select(fields, await crashed);
        } catch {
          // The slice starts with its initial state.
          return undefined;
        }
      }),
    );
    const hasCrashed = await crashed;
    const state = store.getState();
    const restored = records.map((record, index) => stored[index] && record.restore(stored[index], state));
    store.dispatch(RestoreAction(Object.assign({}, ...restored)));

    if (state === initial && !hasCrashed) {
      records.forEach(record => saved.set(record, record.fieldsOf(store.getState())));
    }
    store.subscribe(() => (timer ??= setTimeout(flush)));
    if (hasCrashed) {
      // Overwrite the discarded cache first, or the next launch could restore it.
      void flush().then(crashFlag.clear);
    }
  }

  return { restored: restore(), flush };
}
