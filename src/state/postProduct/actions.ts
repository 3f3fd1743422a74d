import { createAction } from '@reduxjs/toolkit';

import type { PostDescriptionInfo, PostDraft } from '@/models/PostDraft';
import { actionTypes } from '@/utils/actionTypes';

const PostProductActionTypes = actionTypes('@@PostProduct/', [
  'CACHE_INFO',
  'NEW_CACHE_INFO',
  'CACHE_IMAGES',
  'CORRECT_UPLOADING_IMAGES',
  'SET_UNANSWERED_POST',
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
export const SetUnansweredPostAction = createAction<PostDraft['unansweredPost']>(T.SET_UNANSWERED_POST);
export const ResetStateAction = createAction(T.RESET_STATE);
