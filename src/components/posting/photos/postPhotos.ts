/*
 * Holds what the photo screens share: the limit on photos, the link of an uploaded photo, and the
 * step into the preview screen.
 */
import type { PostPhotoItem } from '@/models/PostDraft';
import { convertImageNameToLinkImage } from '@/utils/functional/imageLinks';
import { NavigationServices } from '@/utils/NavigationServices';

export const MAX_PHOTOS = 10;

/** The link of a photo that has been uploaded. */
export const storedLinkOf = ({ remoteSource }: PostPhotoItem): string | undefined =>
  remoteSource?.status === 'UPLOADED' ? convertImageNameToLinkImage(remoteSource.url, 'md') : undefined;

export interface PreviewCallbacks {
  onDelete: (photo: PostPhotoItem) => void;
  setAsCover: (photo: PostPhotoItem) => void;
}

/**
 * Turns photos into positions for the preview. For [a, b, c] with b as cover and c pressed,
 * `activeIndex` is 2 and `coverIndex` is 1; with no cover, -1 becomes undefined.
 */
export function openPhotoPreview(photos: PostPhotoItem[], shown: PostPhotoItem, callbacks: PreviewCallbacks): void {
  const coverIndex = photos.findIndex(({ isCover }) => isCover);
  NavigationServices.navigate('PreviewPhotos', {
    imageUrls: photos,
    activeIndex: photos.findIndex(({ id }) => id === shown.id),
    coverIndex: coverIndex < 0 ? undefined : coverIndex,
    ...callbacks,
  });
}
