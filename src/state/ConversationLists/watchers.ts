import { watchPages } from '../pagedList/watchPages';

import { narrowedLists } from './lists';

const { ConversationsByUser: byUser, ConversationsByProduct: byProduct } = narrowedLists;

export const conversationsByUserWatcher = [watchPages(byUser, [byUser.ResetStateAction])];
export const ConversationsByProductWatcher = [watchPages(byProduct, [byProduct.ResetStateAction])];
