import type { Action, Reducer } from 'redux';
import { createMigrate, type PersistConfig, type PersistedState, persistReducer, REHYDRATE } from 'redux-persist';

import { deviceStorage, secureStorage } from '@/platform/storage/storage';
import { SignOutSuccessAction } from '@/state/MyProfile/actions';
import { crashFlag } from '@/state/recovery/crashFlag';

import { sanitizeState } from './sanitizeState';
import { readRecord, restoreFields } from './storedRecord';

interface SliceOptions<State> {
  /** The storage key of the slice's own record. Without one the slice is persisted in the root record. */
  record?: string;
  /** The fields to persist in `record`; all by default. */
  only?: (keyof State & string)[];
  /** The fields to exclude from `record`. */
  except?: (keyof State & string)[];
  /** The fields of `record` that cache backend responses. They aren't restored after a crash. */
  cached?: (keyof State & string)[];
  /** Persists `record` in encrypted storage. */
  isSecret?: boolean;
  /** Migrates a record older than version 1. */
  migrate?: (stored: State) => State;
  /** Skips the reset on sign-out. Only for state that isn't specific to the user. */
  staysAfterSignOut?: boolean;
}

const resetOnSignOut =
  <State>(reducer: Reducer<State>): Reducer<State> =>
  (state, action) =>
    reducer(SignOutSuccessAction.match(action) ? undefined : state, action);

function withSanitizing<State>(reducer: Reducer<State>): Reducer<State> {
  const initial = reducer(undefined, { type: '@@slice/INIT' });
  return (state, action) => sanitizeState(reducer(state, action), state, initial);
}

/** At launch each record is restored by an action of its own, which concerns no other slice. */
const skipOtherRecords =
  <State>(reducer: Reducer<State>, record?: string): Reducer<State> =>
  (state, action) =>
    state && action.type === REHYDRATE && 'key' in action && action.key !== record ? state : reducer(state, action);

/** Wraps a reducer for the root reducer: by default the slice is persisted, and reset at sign-out. */
export function slice<State extends object>(
  reducer: Reducer<State>,
  { record, only, except, cached, isSecret, migrate, staysAfterSignOut }: SliceOptions<State> = {},
): Reducer<State, Action> {
  const wrapped = withSanitizing(staysAfterSignOut ? reducer : resetOnSignOut(reducer));
  if (!record) {
    return skipOtherRecords(wrapped);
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
  return skipOtherRecords(persistReducer(config, wrapped) as unknown as Reducer<State>, record);
}
