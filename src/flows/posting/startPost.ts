import type { PostDescriptionInfo, PostPhotoItem } from '@/models/PostDraft';
import { logEvent } from '@/utils/analytics';
import { onPhotoRequest } from '@/utils/functional/photos';

import { offerDraft } from './offerDraft';
import { openNewPost } from './openPostForm';
import { openTakePhotos } from './openTakePhotos';

/** Opens the camera, then the posting form with the photos and `fields`. The old draft stays until there are photos. */
export function takePhotosOfNewPost(fields?: PostDescriptionInfo, onFormOpened?: () => void): void {
  const onDone = (photos: PostPhotoItem[]) => {
    openNewPost(photos, fields);
    onFormOpened?.();
  };
  onPhotoRequest('CAMERA', () => openTakePhotos({ imagesInit: [], onDone }));
}

/** The way into posting from anywhere: continues the saved draft if the seller wants to, or starts a new post. */
export function startPost(onFormOpened?: () => void): void {
  offerDraft(() => {
    logEvent({ name: 'click_create_new_post' });
    takePhotosOfNewPost(undefined, onFormOpened);
  }, onFormOpened);
}
