/*
 * Holds the photo list of the capture screen and runs the two slow ways to add to it, the shutter
 * and the gallery. Each copies its files first and then adds the finished items, while deletes and
 * cover changes apply at once. The rules on cover and count come from the list helpers.
 */
import { randomUUID } from 'expo-crypto';
import { useState } from 'react';

import { useSubmit } from '@/hooks/requests/useSubmit';
import type { PostPhotoItem } from '@/models/PostDraft';
import { keepFile } from '@/platform/localFiles/localFiles';
import type { PickedImage } from '@/platform/photos/photos';
import { logEvent } from '@/utils/analytics';
import { createPreview, onPhotoRequest, pickFromGallery } from '@/utils/functional/photos';

import { addPhotos, galleryAllowance, removePhoto, withCover } from './photoList';

/**
 * The item starts without the cover mark; `addPhotos` gives it one if no photo in the list has it.
 */
async function keepPhoto(takeBy: PostPhotoItem['takeBy'], uri: string, resizeUri: string): Promise<PostPhotoItem> {
  const localSource = { uri: await keepFile(uri), resizeUri: await keepFile(resizeUri) };
  return { id: randomUUID(), isCover: false, takeBy, localSource };
}

/** The capture screen's photos, and the ways to change them. */
export function usePhotoList(initial: PostPhotoItem[], takePhoto: () => Promise<PickedImage>) {
  // `initial` counts for the first render only; later changes to it are ignored.
  const [photos, setPhotos] = useState(initial);
  // Works on the latest list, not the one from when the shot began, so a photo deleted during
  // processing doesn't come back.
  const add = (added: PostPhotoItem[]) => setPhotos(latest => addPhotos(latest, added));

  const shutter = useSubmit(async () => {
    try {
      const photo = await takePhoto();
      add([await keepPhoto('CAMERA', photo.path, await createPreview(photo.path, photo))]);
    } catch {
      // The place stays empty, and the shutter can be pressed again.
    }
    // Stands after the catch, so a failed shot is logged as a press too.
    logEvent({ name: 'click_take_photo_by_camera' });
  });

  const gallery = useSubmit(async () => {
    // The allowance is worked out from the list as rendered at the press. A picker that returns
    // nothing yields an empty array, and the list keeps its photos.
    const { items = [] } = (await pickFromGallery(galleryAllowance(photos))) ?? {};
    // `Promise.all` keeps the order in which the photos were picked. If one copy fails, none of
    // the pick is added.
    add(await Promise.all(items.map(({ local }) => keepPhoto('GALLERY', local.uri, local.resizeUri))));
  });

  return {
    photos,
    isTaking: shutter.submitting,
    isPicking: gallery.submitting,
    takePicture: shutter.submit,
    openGalleryPress: () => onPhotoRequest('LIBRARY', gallery.submit),
    onDelete: ({ id }: PostPhotoItem) => setPhotos(latest => removePhoto(latest, id)),
    setAsCover: ({ id }: PostPhotoItem) => setPhotos(latest => withCover(latest, id)),
  };
}
