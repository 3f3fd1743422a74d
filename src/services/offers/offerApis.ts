/*
 * Describes the calls around offers: storing a receipt, turning a listing into a public offer, and
 * paging through the offers made.
 */
import type { PublicOffer } from '@/models/PublicOffer';
import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import type { ReceiptRequest } from '@/services/bidding/biddingApis';
import { get, post } from '@/services/endpoint';

/** Stores the receipt that an offer needs. */
export const submitProductInvoiceApi = post<ResponseEnvelope, ReceiptRequest>('/private/v0.9/product/submitInvoice');
export const enableDropPriceApi = post<ResponseEnvelope, { productId: number }>(
  '/private/v0.9/product/convertToPublicOffer',
);
/**
 * Reading offers uses a public path, while the calls that change something are private.
 */
export const getPublicOffersApi = get<
  ResponseEnvelope<unknown, PublicOffer>,
  { productId: number; limit: number; offset: number }
>('/public/product/getPublicOffers');
