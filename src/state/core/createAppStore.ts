import { type Persistor, persistStore } from 'redux-persist';

import { SignOutSuccessAction } from '@/state/MyProfile/actions';
import { crashFlag } from '@/state/recovery/crashFlag';
import { rootSaga } from '@/state/rootSaga';
import { sagaMiddleware, store } from '@/state/store';

import { syncRequestHeaders } from './requestHeaders';
import { every, runWatchers } from './watch';

/** Starts the sagas before rehydration. Call it once, from the app's root. */
export function createAppStore(): { store: typeof store; persistor: Persistor } {
  sagaMiddleware.run(rootSaga);
  syncRequestHeaders();
  const persistor = persistStore(store, null, async () => {
    if (await crashFlag.isSet()) {
      // Overwrite the discarded cache first, or the next launch could restore it.
      await persistor.flush();
      await crashFlag.clear();
    }
  });
  // Flush immediately, since the app may be closed right after sign-out.
  sagaMiddleware.run(runWatchers, [every(SignOutSuccessAction, () => persistor.flush())]);
  return { store, persistor };
}
