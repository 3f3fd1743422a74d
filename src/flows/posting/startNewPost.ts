/*
 * Logs the click and requests the camera; everything else waits in a callback, so the form opens
 * once the camera screen hands back photos, and `onFormOpened` runs after that.
 */
import type { PostPhotoItem } from '@/models/PostDraft';
import { logEvent } from '@/utils/analytics';
import { onPhotoRequest } from '@/utils/functional/photos';

import { openPostForm } from './openPostForm';
import { openTakePhotos } from './openTakePhotos';

/** Opens the camera, then the posting form with the photos. */
export function startNewPost(onFormOpened?: () => void): void {
  const onDone = (imagesUploading: PostPhotoItem[]) => {
    openPostForm(imagesUploading);
    onFormOpened?.();
  };
  logEvent({ name: 'click_create_new_post' });
  onPhotoRequest('CAMERA', () => openTakePhotos({ onDone, imagesInit: [] }));
}
