import type { Action, Reducer } from 'redux';
import { createMigrate, type PersistConfig, type PersistedState, persistReducer } from 'redux-persist';

import { deviceStorage, secureStorage } from '@/platform/storage/storage';

import { SignOutSuccessAction } from './MyProfile/actions';
import { crashFlag } from './recovery/crashFlag';
import { sanitizeState } from './sanitizeState';
import { readRecord, restoreFields } from './storedRecord';

interface SliceOptions<State> {
  /** The key of the slice's own record. Without one the slice is saved in the root record. */
  record?: string;
  /** The fields that the own record keeps: all of them where none are named. */
  only?: (keyof State & string)[];
  /** The fields that the own record leaves out. */
  except?: (keyof State & string)[];
  /** The fields of the own record that hold backend answers. The start after a crash doesn't restore them. */
  cached?: (keyof State & string)[];
  /** Keeps the own record in the phone's encrypted storage. */
  isSecret?: boolean;
  /** Turns a record of a version before the first into today's. */
  migrate?: (stored: State) => State;
  /** Keeps the slice when the user signs out. Only for what says nothing about the user. */
  staysAfterSignOut?: boolean;
}

const resetOnSignOut =
  <State>(reducer: Reducer<State>): Reducer<State> =>
  (state, action) =>
    reducer(SignOutSuccessAction.match(action) ? undefined : state, action);

function withKeptShape<State>(reducer: Reducer<State>): Reducer<State> {
  const initial = reducer(undefined, { type: '@@slice/INIT' });
  return (state, action) => sanitizeState(reducer(state, action), state, initial);
}

/** Wraps a reducer for the root reducer: by default the slice is persisted, and reset at sign-out. */
export function slice<State extends object>(
  reducer: Reducer<State>,
  { record, only, except, cached, isSecret, migrate, staysAfterSignOut }: SliceOptions<State> = {},
): Reducer<State, Action> {
  const wrapped = withKeptShape(staysAfterSignOut ? reducer : resetOnSignOut(reducer));
  if (!record) {
    return wrapped;
  }
  const config: PersistConfig<State> = {
    key: record,
    version: 1,
    storage: isSecret ? secureStorage : deviceStorage,
    whitelist: only,
    blacklist: except,
    timeout: 0,
    getStoredState: async source => {
      const [stored, hasCrashed] = await Promise.all([readRecord(source), cached && crashFlag.isSet()]);
      if (stored && hasCrashed) {
        cached?.forEach(field => Reflect.deleteProperty(stored, field));
      }
      return stored;
    },
    migrate: migrate && createMigrate({ 1: migrate as unknown as (stored: PersistedState) => PersistedState }),
    stateReconciler: (stored, _, initial) => restoreFields(initial, stored),
  };
  return persistReducer(config, wrapped) as unknown as Reducer<State, Action>;
}
