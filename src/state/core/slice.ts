import type { Action, Reducer } from 'redux';

import { SignOutSuccessAction } from '@/state/MyProfile/actions';
import { sanitize } from '@/utils/sanitize';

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
  /** What to persist in the root record. Any change rewrites that record, so a slice that can grow large needs it. */
  trim?: (state: State) => object;
  /** Skips the reset on sign-out. Only for state that isn't specific to the user. */
  staysAfterSignOut?: boolean;
}

export interface Slice<State = object> {
  reducer(state: State | undefined, action: Action): State;
  record?: string;
  only?: string[];
  except?: string[];
  cached?: string[];
  isSecret?: boolean;
  migrate?(stored: State): State;
  trim?(state: State): object;
}

const resetOnSignOut =
  <State>(reducer: Reducer<State>): Reducer<State> =>
  (state, action) =>
    reducer(SignOutSuccessAction.match(action) ? undefined : state, action);

function withSanitizing<State>(reducer: Reducer<State>): Reducer<State> {
  const initial = reducer(undefined, { type: '@@slice/INIT' });
  return (state, action) => sanitize(reducer(state, action), state, initial);
}

/** A part of the store: by default it is persisted, and reset at sign-out. */
export const slice = <State extends object>(
  reducer: Reducer<State>,
  { staysAfterSignOut, ...options }: SliceOptions<State> = {},
): Slice<State> => ({
  ...options,
  reducer: withSanitizing(staysAfterSignOut ? reducer : resetOnSignOut(reducer)),
});
