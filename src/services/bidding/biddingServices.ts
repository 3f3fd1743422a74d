import { service } from '@/services/service';
import { AWS_IMAGE_FOLDERS, convertImageNameToLinkImage } from '@/utils/functional/pictureLinks';

import { type BiddingProductsAnswer, getBiddingProductsApi, type HomeBiddingItem } from './biddingApis';

const withThumbImage = (row: HomeBiddingItem): HomeBiddingItem =>
  row.imageName ? { ...row, thumbImage: convertImageNameToLinkImage(row.imageName, AWS_IMAGE_FOLDERS.md) } : row;

export async function getBiddingProductsService(): Promise<BiddingProductsAnswer> {
  const body = await service(getBiddingProductsApi)();
  return body.dataArray ? { ...body, dataArray: body.dataArray.map(withThumbImage) } : body;
}
