import type { CategoryPath, NamedOption } from './AppendInfo';
import type { CategoryItem } from './CategoryItem';
import type { ItemRequest } from './ItemRequest';

/** One photo of the posting or editing form. */
export interface PostPhotoItem {
  id: string;
  isCover?: boolean;
  /** Absent on an empty slot. */
  takeBy?: 'CAMERA' | 'GALLERY';
  /** The addresses of kept files. Absent on a photo that only the server has. */
  localSource?: { uri: string; resizeUri: string };
  /** Absent until the upload starts. `url` is the stored image's name, not a URL. */
  remoteSource?: { status: 'UPLOADING' | 'ERROR' } | { status: 'UPLOADED'; url: string };
  displayUrl?: string;
}

/** The category-specific attributes, in the forms' format. */
export interface AdditionalInfo {
  /** The id of the deepest category. */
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
  /** The seller's voice recording: a local file or a URL. */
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

/** What to do with a saved draft: continue it, or post something new. */
export type DraftChoice = 'CACHING' | 'NEW';

/** What the seller has entered for a new item. */
export interface PostDraft {
  infoDescriptionPost?: PostDescriptionInfo;
  imagesPostCatch?: PostPhotoItem[];
  /** The requests that have posted it so far without an answer. Older versions stored only the last one. */
  unansweredPost?: ItemRequest | ItemRequest[];
  /** When one of them has last timed out, in milliseconds. The backend may carry it out later. */
  timedOutAt?: number;
}
