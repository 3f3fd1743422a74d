import { createAction } from '@reduxjs/toolkit';

import type { ApiError } from '@/models/ApiError';
import type { ItemRequest } from '@/models/ItemRequest';
import type { PostDescriptionInfo, PostDraft } from '@/models/PostDraft';
import { actionTypes } from '@/utils/actionTypes';

const PostProductActionTypes = actionTypes('@@PostProduct/', [
  'CACHE_INFO',
  'NEW_CACHE_INFO',
  'CACHE_IMAGES',
  'CORRECT_UPLOADING_IMAGES',
  'SET_UNANSWERED_POST',
  'POST_FAILED',
  'RESET_STATE',
]);

const T = PostProductActionTypes;

/** Merges fields into the draft. */
export const CacheInfoAction = createAction<PostDescriptionInfo>(T.CACHE_INFO);
/** Replaces all of the draft's fields. */
export const NewCacheInfoAction = createAction<PostDescriptionInfo>(T.NEW_CACHE_INFO);
export const CatchImagesAction = createAction<Pick<PostDraft, 'imagesPostCatch'>>(T.CACHE_IMAGES);
/** Resets unfinished uploads, so that the form retries them instead of waiting forever. */
export const CorrectUploadingImagesAction = createAction(T.CORRECT_UPLOADING_IMAGES);
/** Begins an attempt to post the draft: the payload's last request. */
export const SetUnansweredPostAction = createAction<ItemRequest[]>(T.SET_UNANSWERED_POST);
export const PostFailedAction = createAction(T.POST_FAILED, (error: ApiError) => ({
  payload: error,
  meta: { failedAt: Date.now() },
}));
export const ResetStateAction = createAction(T.RESET_STATE);
