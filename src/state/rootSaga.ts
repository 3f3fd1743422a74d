import { all, call } from 'typed-redux-saga';

import { processAuthenticatedWatcher, processSignOutWatcher } from './AuthPersistent/watchers';
import { identifyUserWatcher } from './MyProfile/identifyUserWatcher';
import { keepListening } from './watch';

const watchers = [processAuthenticatedWatcher, identifyUserWatcher, processSignOutWatcher];

/** Listens to the store's actions for the life of the process. */
export function* rootSaga() {
  yield* all(watchers.map(watcher => call(keepListening, watcher)));
}
