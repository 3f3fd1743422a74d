import { service } from '@/services/service';
import { AWS_IMAGE_FOLDERS, convertImageNameToLinkImage } from '@/utils/functional/imageLinks';

import { type BiddingProductsResponse, getBiddingProductsApi, type HomeBiddingItem } from './biddingApis';

const withThumbImage = (row: HomeBiddingItem): HomeBiddingItem =>
  row.imageName ? { ...row, thumbImage: convertImageNameToLinkImage(row.imageName, AWS_IMAGE_FOLDERS.md) } : row;

export async function getBiddingProductsService(): Promise<BiddingProductsResponse> {
  const body = await service(getBiddingProductsApi)();
  return body.dataArray ? { ...body, dataArray: body.dataArray.map(withThumbImage) } : body;
}
