import { SignOutRequestAction } from '@/state/MyProfile/actions';
import { finishSignOut } from '@/state/MyProfile/watchers';
import { slices } from '@/state/rootReducer';
import { rootSaga } from '@/state/rootSaga';
import { sagaMiddleware, store } from '@/state/store';

import { persist } from './persist';
import { syncRequestHeaders } from './requestHeaders';
import { USER_CHANGES } from './userChanges';
import { every, runWatchers } from './watch';

/** Starts the sagas, then restores the stored state. Call it once, from the app's root. */
export function createAppStore() {
  sagaMiddleware.run(rootSaga);
  syncRequestHeaders();
  const { restored, flush } = persist(store, slices);
  const start = () => {
    // Flush immediately, since the app may be closed right after the press or the sign-out. A record that couldn't be
    // read must not come back for another person.
    sagaMiddleware.run(runWatchers, [every([SignOutRequestAction, ...USER_CHANGES], flush)]);
    sagaMiddleware.run(finishSignOut);
  };
  return { store, restored: restored.then(start), flush };
}
