import { get } from '../endpoint';
import { feedService } from '../product/feedService';
import type { FeedAnswer, Page, Position } from '../product/productTypes';

export const productListApi = get<FeedAnswer, Page & Position>('/public/product');

/** A page of what is for sale nearby. */
export const getNewsfeedService = feedService(productListApi);
