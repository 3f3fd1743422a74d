import type { PostPhotoItem } from '@/models/PostDraft';

import { store } from '../store';

import { photosOf } from './reducer';

export const getCacheImagePost = (): PostPhotoItem[] => photosOf(store.getState().postProduct);

/** Blank fields also count, since they show that the form was opened. */
export const hasPostDraft = (): boolean =>
  Object.keys(store.getState().postProduct.infoDescriptionPost ?? {}).length > 0 || getCacheImagePost().length > 0;
