/*
 * Defines the paged list behind the advertisement screen: its action types, a page size of 10 and
 * a service that reduces each response's data to the share link.
 */
import { getDataPickGroupProductService } from '@/services/pickGroupProduct/pickGroupProductService';
import type { Id } from '@/services/product/productTypes';
import { createFeedList } from '@/state/pagedList/createFeedList';

const PickGroupProductActionTypes = {
  ON_FIRST_LOADING: '@@PickGroupProduct/ON_FIRST_LOADING',
  LIST_REQUEST: '@@PickGroupProduct/GET_PICK_GROUP_PRODUCT_REQUEST',
  LIST_SUCCESS: '@@PickGroupProduct/GET_PICK_GROUP_PRODUCT_SUCCESS',
  LIST_FAILURE: '@@PickGroupProduct/GET_PICK_GROUP_PRODUCT_FAILURE',
  LIST_REFRESH: '@@PickGroupProduct/GET_PICK_GROUP_PRODUCT_REFRESH',
};

/** `data` is the group's share link, from the latest response that had one. */
export const pickGroupList = createFeedList<{ id: Id }, string>({
  types: PickGroupProductActionTypes,
  limit: 10,
  // An empty link becomes undefined, so it counts as missing. The screen falls back with ??, which
  // would accept an empty string as a link.
  service: async (params, lastBlock) => {
    const page = await getDataPickGroupProductService(params, lastBlock);
    return { ...page, data: page.data?.dynamicLink || undefined };
  },
});
