import { call, put } from 'typed-redux-saga';

import { checked } from '@/services/checked';
import {
  getFeedbackHistoryService,
  markReadFeedbackService,
  sendFeedbackService,
} from '@/services/feedback/feedbackServices';
import { postOneImage } from '@/services/imageUpload/imageUpload';
import { cancelOnUserChange } from '@/state/core/cancelOnUserChange';
import { every, latest } from '@/state/core/watch';
import { requestWatcher } from '@/state/core/watchedService';
import { FeedbackUnreadNumberRequestAction } from '@/state/MyProfile/actions';
import { loadPage } from '@/state/pagedList/trackPages';

import {
  FeedbackGetLogFailureAction,
  FeedbackGetLogRequestAction,
  FeedbackGetLogSuccessAction,
  FeedbackMarkReadRequestAction,
  FeedbackUploadImageFailureAction,
  FeedbackUploadImageRequestAction,
  FeedbackUploadImageSuccessAction,
  ResetStateAction,
  SenddFeedbackRequestAction,
  SendFeedbackFailureAction,
  SendFeedbackSuccessAction,
} from './actions';

const PAGE_SIZE = 10;

const uploadPhoto = checked(postOneImage);

function* upload({ payload }: ReturnType<typeof FeedbackUploadImageRequestAction>) {
  try {
    const { data } = yield* call(uploadPhoto, payload);
    if (!data?.uploadedUrl) {
      throw new Error('');
    }
    yield* put(FeedbackUploadImageSuccessAction(data.uploadedUrl));
  } catch (error) {
    yield* put(FeedbackUploadImageFailureAction(error));
  }
}

function* markRead({ payload }: ReturnType<typeof FeedbackMarkReadRequestAction>) {
  yield* call(markReadFeedbackService, payload);
  // The user may have left meanwhile, and the count that this asked for still had the answer in it.
  yield* put(FeedbackUnreadNumberRequestAction());
}

/** Drops the answer once the form has closed, since the next message must not carry its photo. */
const untilReset = <Action>(handler: (action: Action) => Generator) => cancelOnUserChange(handler, ResetStateAction);

export const sendFeedbackWatcher = [
  requestWatcher(
    SenddFeedbackRequestAction,
    sendFeedbackService,
    () => SendFeedbackSuccessAction(),
    SendFeedbackFailureAction,
  ),
  latest(FeedbackUploadImageRequestAction, untilReset(upload)),
  latest(
    FeedbackGetLogRequestAction,
    untilReset(
      loadPage(getFeedbackHistoryService, PAGE_SIZE, {
        success: FeedbackGetLogSuccessAction,
        failure: FeedbackGetLogFailureAction,
      }),
    ),
  ),
  every(FeedbackMarkReadRequestAction, cancelOnUserChange(markRead)),
];
