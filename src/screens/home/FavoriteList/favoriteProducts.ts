/*
 * Defines the paged list of favourites: its action types, page size, request and the test that
 * decides which rows stay listed.
 */
import { ApiError } from '@/models/ApiError';
import { getFavoriteProductListService } from '@/services/product/productServices';
import type { Position } from '@/services/product/productTypes';
import { createFeedList } from '@/state/pagedList/createFeedList';
import { store } from '@/state/store';

const FavoriteListTypes = {
  ON_FIRST_LOADING: '@@FavoriteList/ON_FIRST_LOADING',
  LIST_REQUEST: '@@FavoriteList/PRODUCT_LIST_REQUEST',
  LIST_SUCCESS: '@@FavoriteList/PRODUCT_LIST_SUCCESS',
  LIST_FAILURE: '@@FavoriteList/PRODUCT_LIST_FAILURE',
  LIST_REFRESH: '@@FavoriteList/FAVORITE_LIST_REFRESH',
};

const limit = 8;

export const favoriteProducts = createFeedList<Position>({
  types: FavoriteListTypes,
  limit,
  // Only an explicit isLiked of false fails this test. A product without a toggle entry passes, as
  // does any entry with a type.
  isListed: ({ type, data }) => !!type || store.getState().Toggles.favourite[data.id]?.isLiked !== false,
  service: async (query, lastBlock) => {
    const page = await getFavoriteProductListService(query, lastBlock);
    // Turns an unsuccessful response into a rejection, so that it isn't taken for a page.
    if (page.responseCode !== 200) {
      throw new ApiError(1000, page.responseText, page.responseCode);
    }
    // Replaces the page's own limit with the 8 requested here; a missing pageable stays missing.
    return { ...page, pageable: page.pageable && { ...page.pageable, limit } };
  },
});
