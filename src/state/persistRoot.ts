import type { Reducer } from 'redux';
import { createTransform, persistReducer } from 'redux-persist';

import { deviceStorage } from '@/platform/storage/storage';

import { crashFlag } from './recovery/crashFlag';
import { readRecord, restoreFields } from './storedRecord';

type Slice = { _persist?: unknown; session?: unknown };

/** Slices with a record of their own stay out of the root record, and so does a session, which is a secret. */
const onlyRootSaved = createTransform((slice: Slice) =>
  slice._persist ? undefined : { ...slice, session: undefined },
);

/** Saves the slices without a record of their own in the root record, a cache that is discarded after a crash. */
export function persistRoot<State extends object>(reducer: Reducer<State>): Reducer<State> {
  const restore = (stored: Record<string, unknown>, _: State, initial: State) =>
    Object.fromEntries(
      Object.entries<Slice>(initial as Record<string, Slice>).map(([name, slice]) => [
        name,
        slice._persist ? slice : restoreFields(slice, stored[name]),
      ]),
    ) as State;
  return persistReducer(
    {
      key: 'root',
      version: 3,
      storage: deviceStorage,
      // Giving up on a slow storage would overwrite what it holds.
      timeout: 0,
      transforms: [onlyRootSaved],
      getStoredState: async config => ((await crashFlag.isSet()) ? undefined : readRecord(config)),
      stateReconciler: restore,
    },
    reducer,
  ) as unknown as Reducer<State>;
}
