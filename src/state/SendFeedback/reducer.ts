import { createReducer } from '@reduxjs/toolkit';
import dayjs from 'dayjs';

import type { ApiError } from '@/models/ApiError';
import type { RequestStatus } from '@/models/RequestStatus';
import type { Pageable } from '@/models/ResponseEnvelope';
import type { FeedbackLogItem } from '@/services/feedback/feedbackApis';
import { trackRequest } from '@/state/core/requestActions';
import { trackPages } from '@/state/pagedList/trackPages';

import * as actions from './actions';

interface SendFeedbackState {
  /** The link of the uploaded photo, sent with the message. */
  imageUrl?: string;
  uploadImageStatus?: RequestStatus;
  sendStatus?: RequestStatus;
  /** The last failure of a message or an upload. */
  error?: { message?: string };
  feedbackLogPageable: Pageable;
  feedbackHistoryList: FeedbackLogItem[];
  feedbackLogFirstLoading?: boolean;
  feedbackLogRequestStatus?: RequestStatus;
  feedbackLogRequestError?: ApiError;
}

const initState: SendFeedbackState = {
  feedbackLogPageable: { limit: 10, offset: 0, last: false },
  feedbackHistoryList: [],
};

const T = actions.SendFeedbackActionTypes;

/** The message to the operator that is being written, and the earlier ones with their answers. */
export const SendFeedback = createReducer(initState, builder => {
  trackPages(
    builder,
    {
      firstLoad: actions.FeedbackGetLogFirstLoadAction,
      request: actions.FeedbackGetLogRequestAction,
      success: actions.FeedbackGetLogSuccessAction,
      failure: actions.FeedbackGetLogFailureAction,
    },
    {
      list: 'feedbackHistoryList',
      pageable: 'feedbackLogPageable',
      status: 'feedbackLogRequestStatus',
      firstLoading: 'feedbackLogFirstLoading',
      error: 'feedbackLogRequestError',
    },
  );
  builder
    .addCase(actions.FeedbackUploadImageSuccessAction, (state, { payload }) => {
      state.imageUrl = payload;
    })
    .addCase(actions.FeedbackRemoveImageSelectedAction, state => {
      state.imageUrl = undefined;
    })
    .addCase(actions.FeedbackMarkReadRequestAction, (state, { payload }) => {
      const row = state.feedbackHistoryList.find(({ id }) => id === payload);
      if (row) {
        row.userReadFeedbackAt = dayjs().format('YYYY-MM-DD');
      }
    })
    .addCase(actions.ResetStateAction, () => initState);
  trackRequest(builder, T.SEND_FEEDBACK_REQUEST, 'sendStatus', 'error');
  trackRequest(builder, T.SEND_FEEDBACK_UPLOAD_IMAGE_REQUEST, 'uploadImageStatus', 'error');
});
