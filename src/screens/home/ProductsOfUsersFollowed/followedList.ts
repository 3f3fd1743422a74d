/*
 * Defines the paged list behind the followed sellers' feed, with a limit of 24 and a position as
 * its query.
 */
import { getProductsOfUserFollowedService } from '@/services/product/productServices';
import type { Position } from '@/services/product/productTypes';
import { createFeedList } from '@/state/pagedList/createFeedList';
import { actionTypes } from '@/utils/actionTypes';

const ProductsOfUsersFollowedActionTypes = actionTypes('@@ProductsOfUsersFollowed/', [
  'ON_FIRST_LOADING',
  'LIST_REQUEST',
  'LIST_SUCCESS',
  'LIST_FAILURE',
  'LIST_REFRESH',
]);

export const followedList = createFeedList<Position>({
  types: ProductsOfUsersFollowedActionTypes,
  limit: 24,
  // The last block is passed on with the query, so the service can continue from where the
  // previous page ended.
  service: (query, lastBlock) => getProductsOfUserFollowedService(query, lastBlock),
});
