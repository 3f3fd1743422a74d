/*
 * Describes the calls for posting an item, editing it and suggesting names from a typed prefix.
 */
import type { AppendInfo } from '@/models/AppendInfo';
import type { ItemRequest } from '@/models/ItemRequest';
import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import { get, post, put } from '@/services/endpoint';
import type { Listing, Position } from '@/services/product/productTypes';

export interface NameSuggestion {
  name: string;
  appendInfo?: AppendInfo;
}

export const postProductApi = post<ResponseEnvelope, ItemRequest & Position>('/private/product/sell-a-product');
/**
 * An edit must state `allowPublicOffer` as well as the item's `id`. Unlike a new post, its type
 * asks for no position.
 */
export const updateAProductApi = put<ResponseEnvelope, ItemRequest & { id: number; allowPublicOffer: boolean }>(
  '/private/product/edit-sell-a-product',
);
export const getSuggestName = get<Listing<NameSuggestion>, { prefix: string }>(
  '/private/product/getSuggestProductName',
);
