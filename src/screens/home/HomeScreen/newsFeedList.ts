/*
 * Sets up the paged list that useNewsFeed loads: five action types under one key, pages of 24, and
 * the newsfeed service as the source of rows, filtered by a NewsfeedFilter.
 */
import { type NewsfeedFilter } from '@/services/newsfeed/newsfeedApis';
import { getNewsfeedService } from '@/services/newsfeed/newsfeedService';
import { createFeedList } from '@/state/pagedList/createFeedList';
import { actionTypes } from '@/utils/actionTypes';

const ProductListNewsFeedActionTypes = actionTypes('@@productListNewsFeed/', [
  'ON_FIRST_LOADING',
  'LIST_REQUEST',
  'LIST_SUCCESS',
  'LIST_FAILURE',
  'LIST_REFRESH',
]);

export const newsFeedList = createFeedList<NewsfeedFilter>({
  types: ProductListNewsFeedActionTypes,
  limit: 24,
  sendsAtDate: true,
  service: getNewsfeedService,
});
