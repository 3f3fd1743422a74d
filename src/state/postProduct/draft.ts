import type { PostPhotoItem } from '@/models/PostDraft';

import { descriptionSelector, photosSelector } from '../selectors';
import { store } from '../store';

import { toPhotoList } from './reducer';

export const getCacheImagePost = (): PostPhotoItem[] => toPhotoList(photosSelector.selector(store.getState()));

/** Blank fields also count, since they show that the form was opened. */
export const hasPostDraft = (): boolean =>
  Object.keys(descriptionSelector.selector(store.getState()) ?? {}).length > 0 || getCacheImagePost().length > 0;
