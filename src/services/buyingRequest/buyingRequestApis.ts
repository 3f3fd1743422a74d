import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import { get, post } from '@/services/endpoint';

export interface BuyingRequest {
  id: number;
  description?: string;
  price?: number;
  imageName?: string;
  /** A caption drawn over the picture. */
  imageText?: string;
  /** The viewer needs the same thing. */
  isLiked?: boolean;
  /** How many people need it. */
  buyerNumber?: number;
}

type BuyerCount = ResponseEnvelope<{ number?: number }>;

export const getBoostSellApi = get<
  ResponseEnvelope<never, BuyingRequest>,
  { limit: number; offset: number; cateId?: number }
>('/public/buyingRequest/loadBuyingRequest');
export const likeBoostSellApi = post<BuyerCount, { id: number }>('/public/buyingRequest/likeRequest');
export const unLikeBoostSellApi = post<BuyerCount, { id: number }>('/public/buyingRequest/unlikeRequest');
