import type { PostPhotoItem } from '@/models/PostDraft';
import { NavigationServices } from '@/utils/NavigationServices';

export interface TakePhotosParams {
  imagesInit: PostPhotoItem[];
  /** Gets the photos that were taken or picked. */
  onDone: (imagesUploading: PostPhotoItem[]) => void;
}

/** Opens the app's camera, with `replace` in place of the screen on show. */
export function openTakePhotos(params: TakePhotosParams, replace?: boolean): void {
  NavigationServices[replace ? 'replace' : 'navigate']('TakePhotos', { ...params });
}
