import { type Persistor, persistStore } from 'redux-persist';

import { SignOutSuccessAction } from './MyProfile/actions';
import { keepRequestHeaders } from './requestHeaders';
import { rootSaga } from './rootSaga';
import { effectRunner, store } from './store';
import { every } from './watch';

/** Starts the watchers before anything is restored. To be called once, by the app's root. */
export function createAppStore(): { store: typeof store; persistor: Persistor } {
  effectRunner.run(rootSaga);
  keepRequestHeaders();
  const persistor = persistStore(store);
  // At once, not with the next write: the app may be closed right after a sign-out.
  effectRunner.run(() => every(SignOutSuccessAction, () => persistor.flush()));
  return { store, persistor };
}
