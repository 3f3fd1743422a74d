/*
 * None of these go through `checked`, so callers must judge the envelope's `responseCode`
 * themselves.
 */
import { service } from '@/services/service';

import * as apis from './offerApis';

export const submitProductInvoiceService = service(apis.submitProductInvoiceApi);
export const enableDropPriceService = service(apis.enableDropPriceApi);
export const getPublicOffersService = service(apis.getPublicOffersApi);
