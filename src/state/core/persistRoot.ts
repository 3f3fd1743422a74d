import type { Reducer } from 'redux';
import { createTransform, persistReducer } from 'redux-persist';

import { deviceStorage } from '@/platform/storage/storage';
import { crashFlag } from '@/state/recovery/crashFlag';

import { readRecord, restoreFields } from './storedRecord';

type Slice = { _persist?: unknown; session?: unknown };

/** Excludes separately persisted slices from the root record, and sessions, which are secret. */
const rootTransform = createTransform((slice: Slice) =>
  slice._persist ? undefined : { ...slice, session: undefined },
);

/**
 * Persists the slices that have no record of their own in the root record, a cache that is discarded after a crash.
 * Any change rewrites the whole record, so a slice that can grow large names in `trim` the part worth saving.
 */
export function persistRoot<State extends object>(
  reducer: Reducer<State>,
  trim: NoInfer<{ [Name in keyof State]?: (slice: State[Name]) => object }> = {},
): Reducer<State> {
  const trimTransform = createTransform<State[keyof State], unknown>(
    (slice, name) => trim[name as keyof State]?.(slice) ?? slice,
  );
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
      // Timing out on slow storage would overwrite the persisted state.
      timeout: 0,
      transforms: [trimTransform, rootTransform],
      getStoredState: async config => ((await crashFlag.isSet()) ? undefined : readRecord(config)),
      stateReconciler: restore,
    },
    reducer,
  ) as unknown as Reducer<State>;
}
