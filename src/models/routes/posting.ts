import type { Choice, ShoeSizeRow } from '../Choice';
import type { PostPhotoItem } from '../PostDraft';

import type { RouteId } from './RouteId';

export type PhotoPermission = 'CAMERA' | 'LIBRARY';

export type PostingRoutes = {
  AudioShoudKnow: undefined;
  /** `isView` only shows the list. */
  ChooseOneStep: {
    data?: Choice[];
    choose?: Partial<Choice>;
    title?: string;
    isView?: boolean;
    onCallBack?: (choice: Choice) => void;
  };
  /** The first element of `data` is a heading, and is replaced by `dataTitle`. */
  ChooseShoesSize: {
    data?: ShoeSizeRow[];
    dataTitle?: string[];
    choose?: Partial<ShoeSizeRow>;
    showOnly?: boolean;
    onCallBack?: (size: ShoeSizeRow) => void;
  };
  PhotoRequestPermission: {
    permissionType: PhotoPermission;
    doFunctionIfGrant?: () => void;
    /** False if the photo won't show an item for sale. */
    isForItem?: boolean;
  };
  PostDescription: { imagesUploading?: PostPhotoItem[] } | undefined;
  PostRules: undefined;
  PreviewPhotos: {
    imageUrls: PostPhotoItem[];
    activeIndex?: number;
    coverIndex?: number;
    onDelete: (photo: PostPhotoItem) => void;
    setAsCover: (photo: PostPhotoItem) => void;
  };
  PostSuccess: undefined;
  ProductEditting: { productId: RouteId };
  RecordPermission: undefined;
  /** `onDone` receives the photos that were taken or picked. */
  TakePhotos: { imagesInit?: PostPhotoItem[]; onDone: (imagesUploading: PostPhotoItem[]) => void };
};
