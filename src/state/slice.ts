import type { Action, Reducer } from 'redux';
import { createMigrate, type PersistConfig, type PersistedState, persistReducer } from 'redux-persist';

import { deviceStorage, secureStorage } from '@/platform/storage/storage';

import { SignOutSuccessAction } from './MyProfile/actions';
import { readRecord, restoreFields } from './storedRecord';

interface SliceOptions<State> {
  /** The key of the slice's own record. Without one the slice is saved in the root record. */
  record?: string;
  /** The fields that the own record keeps: all of them where none are named. */
  only?: (keyof State & string)[];
  /** The fields that the own record leaves out. */
  except?: (keyof State & string)[];
  /** Keeps the own record in the phone's encrypted storage. */
  isSecret?: boolean;
  /** Turns a record of a version before the first into today's. */
  migrate?: (stored: State) => State;
  /** Keeps the slice when the user signs out. Only for what says nothing about the user. */
  staysAfterSignOut?: boolean;
}

const forgetful =
  <State>(reducer: Reducer<State, any>): Reducer<State, any> =>
  (state, action) =>
    reducer(SignOutSuccessAction.match(action) ? undefined : state, action);

/** A slice as the root reducer takes it: forgotten at sign-out, and saved, unless the options say otherwise. */
export function slice<State extends object>(
  reducer: Reducer<State, any>,
  { record, only, except, isSecret, migrate, staysAfterSignOut }: SliceOptions<State> = {},
): Reducer<State, Action> {
  const lasting = staysAfterSignOut ? reducer : forgetful(reducer);
  if (!record) {
    return lasting;
  }
  const config: PersistConfig<State> = {
    key: record,
    version: 1,
    storage: isSecret ? secureStorage : deviceStorage,
    whitelist: only,
    blacklist: except,
    timeout: 0,
    getStoredState: readRecord,
    migrate: migrate && createMigrate({ 1: migrate as unknown as (stored: PersistedState) => PersistedState }),
    stateReconciler: (stored, _, initial) => restoreFields(initial, stored),
  };
  return persistReducer(config, lasting) as unknown as Reducer<State, Action>;
}
