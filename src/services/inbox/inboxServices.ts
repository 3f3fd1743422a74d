/*
 * Turns the inbox endpoints into functions for the screens. Calls go through `checked`, and the
 * paged lists and searches then pass `requirePage`, which guarantees a row array and a paging
 * record. The plain wrappers hand on the envelope itself.
 */
import { ApiError } from '@/models/ApiError';
import type { SearchPage } from '@/models/chat/ConversationSearch';
import { checked } from '@/services/checked';
import { deleteOnce } from '@/services/deleteOnce';
import { service } from '@/services/service';

import * as apis from './inboxApis';

/**
 * This list skips `requirePage`, so its caller must allow for missing rows.
 */
export const getListConversationsByLastModifiedService = checked(service(apis.getListConversationsByLastModifiedApi));
export const getUnreadNumberOfConversationsService = checked(service(apis.getUnreadNumberOfConversationsApi));
/** The backend flips the setting, so a second call undoes the first. */
export const toggleMuteChatNotificationService = checked(
  service(apis.toggleMuteChatNotificationApi, (conversationId: number) => ({ conversationId })),
);
export const deleteABuyingConversationService = deleteOnce(
  checked(service(apis.deleteABuyingConversationApi, (id: number) => ({ id }))),
);

/** A page that lacks its paging record can't be continued, so it counts as a failure. */
function requirePage<Row>(page?: Partial<SearchPage<Row>>): SearchPage<Row> {
  // This also catches a page that is missing altogether, such as an absent half of the combined
  // search.
  if (!page?.pageable) {
    throw new ApiError(1000, 'Có lỗi xảy ra', 'UNKNOWN');
  }
  // Missing rows become an empty list and empty entries go, so `[a, null, b]` gives two rows while
  // the paging record stays as it was.
  return { dataArray: page.dataArray?.filter(Boolean) ?? [], pageable: page.pageable };
}

/**
 * These stay private because their answers haven't passed `requirePage` yet.
 */
const getInboxList = checked(service(apis.getInboxListApi));
const searchAll = checked(service(apis.searchAllOfChatApi));
const searchUsers = checked(service(apis.searchUserOfChatApi));
const searchProducts = checked(service(apis.searchProductOfChatApi));

/**
 * The envelope itself serves as the page, and its other fields are dropped.
 */
export const getInboxListService = (query: apis.ConversationListQuery) => getInboxList(query).then(requirePage);
export const searchUserOfChatService = (query: apis.ConversationSearchQuery) => searchUsers(query).then(requirePage);
export const searchProductOfChatService = (query: apis.ConversationSearchQuery) =>
  searchProducts(query).then(requirePage);

export async function searchAllOfChatService(query: { search: string }) {
  const { data } = await searchAll(query);
  // Both halves must be valid: if only `products` lacks its paging record, the whole search
  // rejects and the users found are lost too.
  return { users: requirePage(data?.users), products: requirePage(data?.products) };
}
