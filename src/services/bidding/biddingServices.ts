/*
 * Builds the auction calls from the declared endpoints. The home products go through `checked` and
 * get links to their images. The other calls are built with `service` alone, without the
 * `responseCode` check that `checked` adds, so their callers have to look at the code themselves.
 */
import { checked } from '@/services/checked';
import { service } from '@/services/service';
import { AWS_IMAGE_FOLDERS, convertImageNameToLinkImage } from '@/utils/functional/imageLinks';

import type { BiddingProductsResponse, HomeBiddingItem } from './biddingApis';
import * as apis from './biddingApis';

/**
 * Copies the row instead of changing it. With a missing or empty `imageName` the same row is
 * returned, with its own `thumbImage`.
 */
const withThumbImage = (row: HomeBiddingItem): HomeBiddingItem =>
  row.imageName ? { ...row, thumbImage: convertImageNameToLinkImage(row.imageName, AWS_IMAGE_FOLDERS.md) } : row;

export async function getBiddingProductsService(): Promise<BiddingProductsResponse> {
  const body = await checked(service(apis.getBiddingProductsApi))();
  // An answer without `dataArray` is passed on as it came, so callers must still expect it to be
  // missing.
  return body.dataArray ? { ...body, dataArray: body.dataArray.map(withThumbImage) } : body;
}

export const getBiddingListingService = service(apis.getBiddingListingApi);
export const getMyBiddingListService = service(apis.getMyBiddingListApi);
export const getBiddingCartFromService = service(apis.getBiddingCartFromApi, (atDate?: string) => ({ atDate }));
/** @unused No screen shows the number. */
export const getBiddingCartNumberService = service(apis.getBiddingCartNumberApi);
export const getBiddingHistoryListService = service(apis.getBiddingHistoryListApi);
export const getBiddingHistoryListFromService = service(apis.getBiddingHistoryListFromApi);
export const submitReceiptService = service(apis.submitReceiptApi);
