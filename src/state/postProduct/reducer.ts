import { createReducer } from '@reduxjs/toolkit';

import { isRejected, isTimedOut } from '@/models/ApiError';
import type { ItemRequest } from '@/models/ItemRequest';
import type { PostDraft, PostPhotoItem } from '@/models/PostDraft';

import * as actions from './actions';

const initState: PostDraft = {};

/** The photos of a persisted draft may not be an array. */
export const toPhotoList = (photos?: PostPhotoItem[]): PostPhotoItem[] => (Array.isArray(photos) ? photos : []);

export const toAttempts = ({ unansweredPost = [] }: PostDraft): ItemRequest[] => [unansweredPost].flat();

export const withoutUnfinishedUpload = ({ remoteSource, ...photo }: PostPhotoItem): PostPhotoItem =>
  remoteSource?.status === 'UPLOADED' ? { ...photo, remoteSource } : photo;

export const postProduct = createReducer(initState, builder =>
  builder
    .addCase(actions.CacheInfoAction, (state, { payload }) => {
      state.infoDescriptionPost = { ...state.infoDescriptionPost, ...payload };
    })
    .addCase(actions.NewCacheInfoAction, (state, { payload }) => {
      state.infoDescriptionPost = payload;
    })
    .addCase(actions.CatchImagesAction, (state, { payload }) => {
      state.imagesPostCatch = payload.imagesPostCatch;
    })
    .addCase(actions.CorrectUploadingImagesAction, state => {
      state.imagesPostCatch &&= toPhotoList(state.imagesPostCatch).map(withoutUnfinishedUpload);
    })
    .addCase(actions.SetUnansweredPostAction, (state, { payload }) => {
      state.unansweredPost = payload;
    })
    .addCase(actions.PostFailedAction, (state, { payload, meta }) => {
      if (isTimedOut(payload)) {
        state.timedOutAt = meta.failedAt;
      } else if (isRejected(payload)) {
        state.unansweredPost = toAttempts(state).slice(0, -1);
      }
    })
    .addCase(actions.ResetStateAction, () => initState),
);
