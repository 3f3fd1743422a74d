import { createAction } from '@reduxjs/toolkit';

import type { PostDescriptionInfo, PostDraft } from '@/models/PostDraft';
import { actionTypes } from '@/utils/actionTypes';

export const PostProductActionTypes = actionTypes('@@PostProduct/', [
  'CACHE_INFO',
  'NEW_CACHE_INFO',
  'CACHE_IMAGES',
  'CORRECT_UPLOADING_IMAGES',
  'RESET_STATE',
]);

const T = PostProductActionTypes;

/** Lays some fields over those of the draft. */
export const CacheInfoAction = createAction<PostDescriptionInfo>(T.CACHE_INFO);
/** Replaces all of them. */
export const NewCacheInfoAction = createAction<PostDescriptionInfo>(T.NEW_CACHE_INFO);
export const CatchImagesAction = createAction<Pick<PostDraft, 'imagesPostCatch'>>(T.CACHE_IMAGES);
/** Has the form upload again the photos that never arrived; it would wait for them for ever. */
export const CorrectUploadingImagesAction = createAction(T.CORRECT_UPLOADING_IMAGES);
export const ResetStateAction = createAction(T.RESET_STATE);
