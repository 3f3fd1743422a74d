import { call, fork, put, select, take } from 'typed-redux-saga';

import { deleteTemporaryFile } from '@/platform/localFiles/temporaryFiles';
import { uploadImageMultipleSize } from '@/services/imageUpload/imageUpload';
import { getInfoRejectVerifyIDService, verifyID2Service } from '@/services/profile/profileServices';
import { cancelOnUserChange } from '@/state/core/cancelOnUserChange';
import { every, latest } from '@/state/core/watch';
import { requestWatcher } from '@/state/core/watchedService';

import {
  GetInfoRejectVerifyIDFailureAction,
  GetInfoRejectVerifyIDRequestAction,
  GetInfoRejectVerifyIDSuccessAction,
  UploadImageIDFailureAction,
  UploadImageIDRequestAction,
  UploadImageIDSuccessAction,
  VerifyIDFailureAction,
  VerifyIDRequestAction,
  VerifyIDSuccessAction,
} from './actions';
import { sideFields } from './reducer';
import { photosOf, selectVerifyID } from './selectors';

const toError = (failure: unknown) =>
  (failure as Error | undefined)?.message ? (failure as Error) : new Error('Có lỗi xảy ra, vui lòng thử lại.');

function* uploadPhoto({ payload: { type, uri, targetId } }: ReturnType<typeof UploadImageIDRequestAction>) {
  let outcome;
  try {
    const { data } = yield* call(uploadImageMultipleSize, uri);
    outcome = UploadImageIDSuccessAction({ type, url: data!.imageName! });
  } catch (failure) {
    outcome = UploadImageIDFailureAction({ type, error: toError(failure) });
  }
  // The user may have retaken this photo since, or left.
  const state = yield* select(selectVerifyID);
  const fields = sideFields[type];
  if (state[fields.targetId] === targetId && state[fields.uri] === uri) {
    yield* put(outcome);
  }
}

export const updateIDOfImageWatcher = [every(UploadImageIDRequestAction, cancelOnUserChange(uploadPhoto))];

export const verifyIDWatcher = [
  requestWatcher(
    VerifyIDRequestAction,
    verifyID2Service,
    () => VerifyIDSuccessAction(),
    failure => VerifyIDFailureAction(toError(failure)),
  ),
];

function* loadRejectReason() {
  try {
    const { data } = yield* call(getInfoRejectVerifyIDService);
    yield* put(GetInfoRejectVerifyIDSuccessAction(data));
  } catch (failure) {
    yield* put(GetInfoRejectVerifyIDFailureAction(failure));
  }
}

export const getInfoRejectVerifyIDWatcher = [
  latest(GetInfoRejectVerifyIDRequestAction, cancelOnUserChange(loadRejectReason)),
];

/** Deletes each identity photo as soon as the slice drops it: at a retake, a reset, a submission or a sign-out. */
export function* deleteDroppedPhotosWatcher() {
  let photos: string[] = [];
  for (;;) {
    const current = photosOf(yield* select(selectVerifyID));
    for (const uri of photos.filter(photo => !current.includes(photo))) {
      yield* fork(deleteTemporaryFile, uri);
    }
    photos = current;
    yield* take();
  }
}
