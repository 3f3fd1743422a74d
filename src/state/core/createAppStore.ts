import { SignOutRequestAction, SignOutSuccessAction } from '@/state/MyProfile/actions';
import { finishSignOut } from '@/state/MyProfile/watchers';
import { slices } from '@/state/rootReducer';
import { rootSaga } from '@/state/rootSaga';
import { sagaMiddleware, store } from '@/state/store';

import { persist } from './persist';
import { syncRequestHeaders } from './requestHeaders';
import { every, runWatchers } from './watch';

/** Starts the sagas, then restores the stored state. Call it once, from the app's root. */
export function createAppStore() {
  sagaMiddleware.run(rootSaga);
  syncRequestHeaders();
  const { restored, flush } = persist(store, slices);
  // Flush immediately, since the app may be closed right after the press or the sign-out.
  sagaMiddleware.run(runWatchers, [every([SignOutRequestAction, SignOutSuccessAction], flush)]);
  return { store, restored: restored.then(() => void sagaMiddleware.run(finishSignOut)), flush };
}
