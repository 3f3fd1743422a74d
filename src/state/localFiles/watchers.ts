import { call, delay, fork, select, take } from 'typed-redux-saga';

import { releaseAllFiles, releaseFiles, releaseUnusedFiles } from '@/platform/localFiles/localFiles';
import { deleteAllTemporaryFiles } from '@/platform/localFiles/temporaryFiles';
import { USER_CHANGES } from '@/state/core/userChanges';
import { every } from '@/state/core/watch';
import { ProfileSuccessAction, SignOutSuccessAction } from '@/state/MyProfile/actions';
import { ResetStateAction } from '@/state/postProduct/actions';
import type { RootState } from '@/state/store';

const CLEAN_UP_DELAY_MS = 10_000;

/** A saga runs after the reducer, so the draft is read before each action. */
export function* releaseFilesOfResetDraft() {
  for (;;) {
    const draft = yield* select((state: RootState) => state.postProduct);
    if (ResetStateAction.match(yield* take())) {
      yield* fork(releaseFiles, draft);
    }
  }
}

export function* cleanUpAfterLaunch() {
  yield* take(ProfileSuccessAction.type);
  yield* delay(CLEAN_UP_DELAY_MS);
  yield* call(releaseUnusedFiles, yield* select());
}

export const localFilesWatcher = [
  every(USER_CHANGES, function* () {
    yield* call(releaseAllFiles, yield* select());
  }),
  every(SignOutSuccessAction, deleteAllTemporaryFiles),
];
