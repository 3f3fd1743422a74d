import type { CategoryPath, NamedOption } from './AppendInfo';
import type { CategoryItem } from './CategoryItem';

/** One photo of the posting or editing form. */
export interface PostPhotoItem {
  id: string;
  isCover?: boolean;
  /** Absent on an empty place. */
  takeBy?: 'CAMERA' | 'GALLERY';
  /** Absent on a photo that only the server has. */
  localSource?: { uri: string; resizeUri: string };
  /** Absent until the upload starts. `url` is the stored picture's name, not a link. */
  remoteSource?: { status: 'UPLOADING' | 'ERROR' } | { status: 'UPLOADED'; url: string };
  displayUrl?: string;
}

/** What an item's category asks for, as the forms hold it. */
export interface AdditionalInfo {
  /** The deepest category's. */
  id?: number;
  brand?: string;
  quality?: NamedOption;
  shipping?: NamedOption[];
  originality?: NamedOption;
  size?: NamedOption;
  /** Centimetres. */
  height?: number | string;
  width?: number | string;
  length?: number | string;
  /** The voice pitch: a local file or a link. */
  sound?: string;
}

export interface PostDescriptionInfo {
  name?: string;
  /** Digits without separators. */
  price?: string;
  description?: string;
  category?: CategoryItem | CategoryPath;
  allowMakeOffer?: boolean;
  additionalInfo?: AdditionalInfo;
}

/** What the seller has entered for a new item. */
export interface PostDraft {
  infoDescriptionPost?: PostDescriptionInfo;
  imagesPostCatch?: PostPhotoItem[];
}
