import { ApiError } from '@/models/ApiError';
import type { FeedBlock, FeedPage, FeedRecord } from '@/models/FeedBlock';
import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import type { Api } from '@/services/endpoint';
import { noteSuggested } from '@/services/follow/suggestions';
import { transformProductsWithAdsLayout } from '@/utils/transformProductsWithAdsLayout';

const neighborsOf = (record: FeedRecord): object[] =>
  record.type === 'NEIGHBOR' && Array.isArray(record.data?.neighbors) ? record.data.neighbors : [];

/** The service of a paged item list; a list that asks for a further page hands its last row over as `lastBlock`. */
export const feedService =
  <Query extends { offset: number }, Data>(api: Api<Query, ResponseEnvelope<Data, FeedRecord>>) =>
  async (query: Query, lastBlock?: FeedBlock): Promise<FeedPage<Data>> => {
    const { data: answer } = await api(query);
    if (!answer || typeof answer !== 'object') {
      throw new ApiError(1000, 'Có lỗi xảy ra', 'UNKNOWN');
    }
    noteSuggested(answer.dataArray?.flatMap(neighborsOf) ?? []);
    const rows = transformProductsWithAdsLayout(answer.dataArray, lastBlock, String(query.offset));
    return { ...answer, dataArray: rows };
  };
