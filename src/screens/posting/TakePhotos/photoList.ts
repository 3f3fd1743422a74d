import { MAX_PHOTOS } from '@/components/posting/photos/postPhotos';
import type { PostPhotoItem } from '@/models/PostDraft';

export const withCover = (photos: PostPhotoItem[], coverId?: string): PostPhotoItem[] =>
  photos.map(photo => ({ ...photo, isCover: photo.id === coverId }));

const keepOneCover = (photos: PostPhotoItem[]) =>
  photos.some(({ isCover }) => isCover) ? photos : withCover(photos, photos[0]?.id);

export const addPhotos = (photos: PostPhotoItem[], added: PostPhotoItem[]) =>
  keepOneCover([...photos, ...added].slice(0, MAX_PHOTOS));

export const removePhoto = (photos: PostPhotoItem[], removedId: string) =>
  keepOneCover(photos.filter(({ id }) => id !== removedId));

/** How many photos the gallery may add. One place is reserved until a photo is from the app's camera. */
export const galleryAllowance = (photos: PostPhotoItem[]): number =>
  MAX_PHOTOS - photos.length - (photos.some(({ takeBy }) => takeBy === 'CAMERA') ? 0 : 1);
