import type { AppendInfoRequest } from './AppendInfo';

/** What creating and editing an item both send. */
export interface ItemRequest {
  /** The cover comes first. */
  images: { takenByMorvani: boolean; imageName: string }[];
  title: string;
  price: number;
  description?: string;
  productCategoryId?: number;
  hideMakeAnOffer: boolean;
  appendInfo?: AppendInfoRequest;
  /** In an edit, an empty string removes the recording and a missing field keeps it. */
  audioUrl?: string;
}
