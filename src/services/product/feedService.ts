import type { FeedBlock, FeedPage, FeedRecord } from '@/models/FeedBlock';
import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import { checked } from '@/services/checked';
import type { Service } from '@/services/service';
import { transformProductsWithAdsLayout } from '@/utils/transformProductsWithAdsLayout';

/** The service of a paged item list; a list that asks for a further page hands its last row over as `lastBlock`. */
export const feedService =
  <Query extends { offset: number }, Data>(loadPage: Service<Query, ResponseEnvelope<Data, FeedRecord>>) =>
  async (query: Query, lastBlock?: FeedBlock): Promise<FeedPage<Data>> => {
    const answer = await checked(loadPage)(query);
    const rows = transformProductsWithAdsLayout(answer.dataArray, lastBlock, String(query.offset));
    return { ...answer, dataArray: rows };
  };
