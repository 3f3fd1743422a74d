import { createAction } from '@reduxjs/toolkit';

import type { FeedbackLogItem, FeedbackMessage } from '@/services/feedback/feedbackApis';
import { requestActions } from '@/state/core/requestActions';
import type { LoadedPage } from '@/state/pagedList/trackPages';
import { actionTypes } from '@/utils/actionTypes';

export const SendFeedbackActionTypes = actionTypes('@@sendFeedback/', [
  'SEND_FEEDBACK_REQUEST',
  'SEND_FEEDBACK_UPLOAD_IMAGE_REQUEST',
  'FEEDBACK_REMOVE_IMAGE_SELECTED',
  'FEEDBACK_GET_LOG_FIRST_LOAD',
  'FEEDBACK_GET_LOG_REQUEST',
  'FEEDBACK_GET_LOG_SUCCESS',
  'FEEDBACK_GET_LOG_FAILURE',
  'FEEDBACK_MARK_READ_REQUEST',
  'RESET_STATE',
]);

const T = SendFeedbackActionTypes;

export const [SenddFeedbackRequestAction, SendFeedbackSuccessAction, SendFeedbackFailureAction] =
  requestActions<FeedbackMessage>(T.SEND_FEEDBACK_REQUEST);

/** Takes the local path of a photo and succeeds with its link. */
export const [FeedbackUploadImageRequestAction, FeedbackUploadImageSuccessAction, FeedbackUploadImageFailureAction] =
  requestActions<string, string>(T.SEND_FEEDBACK_UPLOAD_IMAGE_REQUEST);
export const FeedbackRemoveImageSelectedAction = createAction(T.FEEDBACK_REMOVE_IMAGE_SELECTED);

export const FeedbackGetLogFirstLoadAction = createAction(T.FEEDBACK_GET_LOG_FIRST_LOAD);
/** Loads the page at this offset. */
export const FeedbackGetLogRequestAction = createAction<number>(T.FEEDBACK_GET_LOG_REQUEST);
export const FeedbackGetLogSuccessAction = createAction<LoadedPage<FeedbackLogItem>>(T.FEEDBACK_GET_LOG_SUCCESS);
export const FeedbackGetLogFailureAction = createAction<unknown>(T.FEEDBACK_GET_LOG_FAILURE);

export const FeedbackMarkReadRequestAction = createAction<number>(T.FEEDBACK_MARK_READ_REQUEST);

export const ResetStateAction = createAction(T.RESET_STATE);
