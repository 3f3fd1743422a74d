import type { Action, Reducer } from 'redux';

import { LoginSuccessAction } from '@/state/Login/actions';
import { SignOutSuccessAction } from '@/state/MyProfile/actions';
import { sanitize } from '@/utils/sanitize';

interface SliceOptions<State> {
  /** The storage key of the slice's own record. Without one the slice is persisted in the root record. */
  record?: string;
  /** The fields to persist in `record`; all by default. */
  only?: (keyof State & string)[];
  /** The fields to exclude from `record`. */
  except?: (keyof State & string)[];
  /**
   * The fields of `record` that cache backend responses. They aren't restored after a crash, and their change alone
   * doesn't overwrite a record that couldn't be read.
   */
  cached?: (keyof State & string)[];
  /** Persists `record` in encrypted storage. */
  isSecret?: boolean;
  /** Migrates a record older than version 1. */
  migrate?: (stored: State) => State;
  /** What to persist in the root record. Any change rewrites that record, so a slice that can grow large needs it. */
  trim?: (state: State) => object;
  /** Skips the reset, for the whole slice or for these fields. Only for state that isn't specific to the user. */
  staysAfterSignOut?: true | (keyof State & string)[];
  /** The fields that a guest keeps when he signs in to an account. */
  guestKeeps?: (keyof State & string)[];
}

const INIT = { type: '@@slice/INIT' };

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

/** Resets all but the kept fields when another person's session begins or ends. */
function resetOnUserChange<State extends object>(
  reducer: Reducer<State>,
  stays: (keyof State)[] = [],
  guestKeeps: (keyof State)[] = [],
): Reducer<State> {
  const reset = (state: State | undefined, kept: (keyof State)[]) =>
    state && kept.length
      ? { ...reducer(undefined, INIT), ...Object.fromEntries(kept.map(name => [name, state[name]])) }
      : undefined;

  return (state, action) => {
    if (SignOutSuccessAction.match(action)) {
      return reducer(reset(state, stays), action);
    }
    return reducer(LoginSuccessAction.match(action) ? reset(state, [...stays, ...guestKeeps]) : state, action);
  };
}

function withSanitizing<State>(reducer: Reducer<State>): Reducer<State> {
  const initial = reducer(undefined, INIT);
  return (state, action) => sanitize(reducer(state, action), state, initial);
}

/** A part of the store: by default it is persisted, and reset when another person's session begins or ends. */
export const slice = <State extends object>(
  reducer: Reducer<State>,
  { staysAfterSignOut, guestKeeps, ...options }: SliceOptions<State> = {},
): Slice<State> => ({
  ...options,
  reducer: withSanitizing(
    staysAfterSignOut === true ? reducer : resetOnUserChange(reducer, staysAfterSignOut, guestKeeps),
  ),
});
