import type { PostPhotoItem } from '@/models/PostDraft';
import { CorrectUploadingImagesAction } from '@/state/postProduct/actions';
import { getCacheImagePost } from '@/state/postProduct/draft';
import { store } from '@/state/store';
import { NavigationServices } from '@/utils/NavigationServices';

export const openPostForm = (imagesUploading: PostPhotoItem[]): void =>
  NavigationServices.navigate('PostDescription', { imagesUploading });

/** Opens the posting form with the saved draft, retrying its unfinished uploads. */
export function continueDraft(): void {
  store.dispatch(CorrectUploadingImagesAction());
  openPostForm(getCacheImagePost());
}
