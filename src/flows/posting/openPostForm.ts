import type { PostDescriptionInfo, PostPhotoItem } from '@/models/PostDraft';
import { NewCacheInfoAction, ResetStateAction } from '@/state/postProduct/actions';
import { getCacheImagePost } from '@/state/postProduct/draft';
import { store } from '@/state/store';
import { NavigationServices } from '@/utils/NavigationServices';

import { returnToSendingForm } from './returnToSendingForm';

const openPostForm = (imagesUploading: PostPhotoItem[]): void =>
  NavigationServices.navigate('PostDescription', { imagesUploading });

export const continueDraft = (): void => openPostForm(getCacheImagePost());

/** Replaces the saved draft, so ask with `offerDraft` first. */
export function openNewPost(photos: PostPhotoItem[], fields: PostDescriptionInfo = {}): void {
  // An item that had failed may have been sent again while the camera was open.
  if (returnToSendingForm()) {
    return;
  }
  store.dispatch(ResetStateAction());
  store.dispatch(NewCacheInfoAction(fields));
  openPostForm(photos);
}
