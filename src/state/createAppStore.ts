import { type Persistor, persistStore } from 'redux-persist';

import { SignOutSuccessAction } from './MyProfile/actions';
import { crashMark } from './recovery/crashMark';
import { keepRequestHeaders } from './requestHeaders';
import { rootSaga } from './rootSaga';
import { effectRunner, store } from './store';
import { every } from './watch';

/** Starts the watchers before anything is restored. To be called once, by the app's root. */
export function createAppStore(): { store: typeof store; persistor: Persistor } {
  effectRunner.run(rootSaga);
  keepRequestHeaders();
  const persistor = persistStore(store, null, () => {
    // Overwrites the answers that weren't restored before the mark that distrusts them is gone.
    void persistor.flush();
    void crashMark.clear();
  });
  // At once, not with the next write: the app may be closed right after a sign-out.
  effectRunner.run(() => every(SignOutSuccessAction, () => persistor.flush()));
  return { store, persistor };
}
