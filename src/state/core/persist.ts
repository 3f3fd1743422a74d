import { createAction } from '@reduxjs/toolkit';
import { shallowEqual } from 'react-redux';
import { type Action, combineReducers, type Reducer, type Store } from 'redux';

import { createTaskQueue } from '@/platform/storage/createTaskQueue';
import { crashFlag } from '@/state/recovery/crashFlag';

import { type Fields, filterFields, recordsOf, type Slices, type State } from './records';
import { readRecord, restoreFields, writeRecord } from './storedRecord';

type StateOf<Table extends Slices> = { [Name in keyof Table]: ReturnType<Table[Name]['reducer']> };

const READ_TIMEOUT_S = 10;

const ignore = () => undefined;

const RestoreAction = createAction<State>('@@persist/RESTORE');

export function createRootReducer<Table extends Slices>(slices: Table): Reducer<StateOf<Table>, Action> {
  const reducers = Object.entries(slices).map(([name, { reducer }]) => [name, reducer]);
  const reducer: Reducer = combineReducers(Object.fromEntries(reducers));
  return (state, action) => (RestoreAction.match(action) ? action.payload : reducer(state, action));
}

/** Time in which the app is suspended doesn't count: only the timer that was running is then overdue. */
async function activeSeconds(count: number): Promise<undefined> {
  for (let second = 0; second < count; second++) {
    await new Promise(resolve => setTimeout(resolve, 1000));
  }
}

/** Restores the stored state with one action, and then stores each change. */
export function persist(store: Pick<Store<State>, 'getState' | 'dispatch' | 'subscribe'>, slices: Slices) {
  const initial = store.getState();
  const records = recordsOf(slices).map(definition => ({
    ...definition,
    /** Reads and writes take turns, or an older write could end after a newer one. */
    enqueue: createTaskQueue(),
    /** The fields that were last restored or written. */
    saved: undefined as Fields | undefined,
    /** The storage failed or was too slow, and may still hold the record. */
    isUnread: false,
  }));
  let timer: ReturnType<typeof setTimeout> | undefined;

  /** What can be fetched again isn't worth overwriting a record that hasn't been read, such as the session's. */
  function isSaved({ saved, isUnread, cached }: (typeof records)[number], fields: Fields): boolean {
    const lasting = (all: Fields) => filterFields(all, name => !cached?.includes(name));
    return !!saved && (shallowEqual(fields, saved) || (isUnread && shallowEqual(lasting(fields), lasting(saved))));
  }

  async function writeChanges(): Promise<void> {
    clearTimeout(timer);
    timer = undefined;
    const writes = records.map(record =>
      record.enqueue(async () => {
        const fields = record.fieldsOf(store.getState());
        if (!isSaved(record, fields)) {
          // Stays undefined if the write fails, so that the next change tries again.
          record.saved = undefined;
          await writeRecord(record, fields);
          record.saved = fields;
          record.isUnread = false;
        }
      }),
    );
    await Promise.all(writes);
  }

  /** Writes all records at once, also those that seem unchanged because they couldn't be read. */
  function flush(): Promise<void> {
    records.forEach(record => (record.saved = undefined));
    return writeChanges();
  }

  async function restore(): Promise<void> {
    // The app starts in any case, without the records that can't be read in time.
    const timeout = activeSeconds(READ_TIMEOUT_S);
    const crashed = Promise.race([crashFlag.isSet(), timeout]);
    const reads = records.map(record => Promise.race([record.enqueue(() => readRecord(record)), timeout]));
    const stored = await Promise.all(reads.map(read => read.catch(ignore)));
    const hasCrashed = Boolean(await crashed);

    const storedSlices: Fields = {};
    records.forEach((record, index) => {
      const fields = stored[index];
      record.isUnread = fields === undefined;
      Object.assign(storedSlices, fields && record.slicesOf(fields, hasCrashed));
    });
    const current = store.getState();
    const restored: State = {};
    for (const [name, slice] of Object.entries(current)) {
      restored[name] = restoreFields(slice, initial[name]!, storedSlices[name]);
    }

    store.subscribe(() => (timer ??= setTimeout(() => writeChanges().catch(ignore))));
    store.dispatch(RestoreAction(restored));
    for (const record of records) {
      const { fieldsOf, isUnread } = record;
      if (isUnread) {
        record.saved = fieldsOf(initial);
      } else if (!hasCrashed && shallowEqual(fieldsOf(current), fieldsOf(initial))) {
        // No action has changed it since the start.
        record.saved = fieldsOf(restored);
      }
    }
    if (hasCrashed) {
      // Overwrite the discarded cache first, or the next launch could restore it.
      void writeChanges().then(crashFlag.clear, ignore);
    }
  }

  return { restored: restore(), flush };
}
