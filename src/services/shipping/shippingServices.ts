import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import type { ShippingStatus } from '@/models/ShippingStatus';
import { checked } from '@/services/checked';

import { get, service } from '../endpoint';

export const getShippingStatus = get<ResponseEnvelope<unknown, ShippingStatus>>(
  '/public/product/product-shipping-status',
);
export const getShippingStatusService = checked(service(getShippingStatus));
