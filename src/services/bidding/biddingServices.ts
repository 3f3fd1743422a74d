import type { BiddingInfo } from '@/models/BiddingInfo';
import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import { get } from '@/services/endpoint';
import { AWS_IMAGE_FOLDERS, convertImageNameToLinkImage } from '@/utils/functional/pictureLinks';

export interface HomeBiddingItem extends Pick<
  BiddingInfo,
  'currentPrice' | 'bidNumber' | 'winnerAvatar' | 'startAt' | 'endAt'
> {
  id?: number;
  productName?: string;
  imageName?: string;
  thumbImage?: string;
}

/** A few of the running auctions; `biddingNumber` counts them all. */
export type BiddingProductsAnswer = ResponseEnvelope<{ biddingNumber?: number }, HomeBiddingItem>;

export const getBiddingProductsApi = get<BiddingProductsAnswer>('/private/bidding/getBiddingProducts');

const withThumbImage = (row: HomeBiddingItem): HomeBiddingItem =>
  row.imageName ? { ...row, thumbImage: convertImageNameToLinkImage(row.imageName, AWS_IMAGE_FOLDERS.md) } : row;

export async function getBiddingProductsService(): Promise<BiddingProductsAnswer> {
  const { data: body } = await getBiddingProductsApi();
  return body.dataArray ? { ...body, dataArray: body.dataArray.map(withThumbImage) } : body;
}
