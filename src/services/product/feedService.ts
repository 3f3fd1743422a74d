import type { FeedBlock, FeedPage, FeedRecord } from '@/models/FeedBlock';
import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import { checked } from '@/services/checked';
import type { Service } from '@/services/service';
import { transformProductsWithAdsLayout } from '@/utils/transformProductsWithAdsLayout';

/** Wraps a paged item service to return rows. For a next page, pass the list's last row as `lastBlock`. */
export const feedService =
  <Query extends { offset: number }, Data>(loadPage: Service<Query, ResponseEnvelope<Data, FeedRecord>>) =>
  async (query: Query, lastBlock?: FeedBlock): Promise<FeedPage<Data>> => {
    const response = await checked(loadPage)(query);
    const rows = transformProductsWithAdsLayout(response.dataArray, lastBlock, String(query.offset));
    return { ...response, dataArray: rows };
  };
