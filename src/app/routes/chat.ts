import { deferredScreen } from '@/components/deferred/deferredScreen';

import type { Screens } from './types';

export const chatScreens: Screens = {
  Chat: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/chat/Chat/Chat'), 'Chat'),
  },
  InboxTab: {
    navigators: ['tabs'],
    component: deferredScreen(() => import('../MainTabbar/ComingSoonTab'), 'ComingSoonTab'),
  },
};
