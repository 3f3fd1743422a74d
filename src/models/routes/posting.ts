import type { PostPhotoItem } from '../PostDraft';

import type { RouteId } from './RouteId';

export type PhotoPermission = 'CAMERA' | 'LIBRARY';

export type PostingRoutes = {
  PhotoRequestPermission: { permissionType: PhotoPermission; doFunctionIfGrant?: () => void };
  PostDescription: { imagesUploading?: PostPhotoItem[] } | undefined;
  ProductEditting: { productId: RouteId };
  /** `onDone` receives the photos that were taken or picked. */
  TakePhotos: { imagesInit?: PostPhotoItem[]; onDone: (imagesUploading: PostPhotoItem[]) => void };
};
