/*
 * Describes the GET for shipping statuses. Its path is public, so a refusal doesn't start a
 * session renewal.
 */
import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import type { ShippingStatus } from '@/models/ShippingStatus';
import { get } from '@/services/endpoint';

export const getShippingStatus = get<ResponseEnvelope<unknown, ShippingStatus>>(
  '/public/product/product-shipping-status',
);
