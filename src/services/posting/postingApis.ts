import type { AppendInfo, AppendInfoRequest } from '@/models/AppendInfo';
import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import { get, post, put } from '@/services/endpoint';
import type { Listing, Position } from '@/services/product/productTypes';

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

export interface NameSuggestion {
  name: string;
  appendInfo?: AppendInfo;
}

export const postProductApi = post<ResponseEnvelope, ItemRequest & Position>('/private/product/sell-a-product');
export const updateAProductApi = put<ResponseEnvelope, ItemRequest & { id: number; allowPublicOffer: boolean }>(
  '/private/product/edit-sell-a-product',
);
export const getSuggestName = get<Listing<NameSuggestion>, { prefix: string }>(
  '/private/product/getSuggestProductName',
);
