import { type Persistor, persistStore } from 'redux-persist';

import { SignOutSuccessAction } from './MyProfile/actions';
import { crashFlag } from './recovery/crashFlag';
import { syncRequestHeaders } from './requestHeaders';
import { rootSaga } from './rootSaga';
import { sagaMiddleware, store } from './store';
import { every } from './watch';

/** Starts the watchers before anything is restored. To be called once, by the app's root. */
export function createAppStore(): { store: typeof store; persistor: Persistor } {
  sagaMiddleware.run(rootSaga);
  syncRequestHeaders();
  const persistor = persistStore(store, null, () => {
    // Overwrites the answers that weren't restored before the mark that distrusts them is gone.
    void persistor.flush();
    void crashFlag.clear();
  });
  // At once, not with the next write: the app may be closed right after a sign-out.
  sagaMiddleware.run(() => every(SignOutSuccessAction, () => persistor.flush()));
  return { store, persistor };
}
