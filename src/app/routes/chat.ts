/*
 * Registers the chat and inbox routes as plain data. An entry names the navigators that hold the
 * route and wraps its screen with `deferredScreen`. The `import()` sits inside a function, so
 * building this table doesn't load the screens' modules.
 */
import { deferredScreen } from '@/components/deferred/deferredScreen';

import type { Screens } from './types';

/**
 * `ConversationsByProduct` and `ConversationsByUser` import the same module, so the name passed
 * after it is what tells them apart. `InboxTab` belongs to the tab bar.
 */
export const chatScreens: Screens = {
  Chat: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/chat/Chat/Chat'), 'Chat'),
  },
  ConversationsByProduct: {
    navigators: ['main'],
    component: deferredScreen(
      () => import('@/screens/inbox/NarrowedConversations/NarrowedConversations'),
      'ConversationsByProduct',
    ),
  },
  ConversationsByUser: {
    navigators: ['main'],
    component: deferredScreen(
      () => import('@/screens/inbox/NarrowedConversations/NarrowedConversations'),
      'ConversationsByUser',
    ),
  },
  InboxTab: {
    navigators: ['tabs'],
    component: deferredScreen(() => import('@/screens/inbox/InboxScreen/InboxScreen'), 'InboxScreen'),
  },
  NoReplyConversation: {
    navigators: ['main'],
    component: deferredScreen(
      () => import('@/screens/inbox/NoReplyConversation/NoReplyConversation'),
      'NoReplyConversation',
    ),
  },
  SearchConversation: {
    navigators: ['main'],
    component: deferredScreen(
      () => import('@/screens/inbox/SearchConversation/SearchConversation'),
      'SearchConversation',
    ),
  },
};
