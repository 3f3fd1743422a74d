import type { PostPhotoItem } from '@/models/PostDraft';
import { getCacheImagePost } from '@/state/postProduct/draft';
import { NavigationServices } from '@/utils/NavigationServices';

export const openPostForm = (imagesUploading: PostPhotoItem[]): void =>
  NavigationServices.navigate('PostDescription', { imagesUploading });

export const continueDraft = (): void => openPostForm(getCacheImagePost());
