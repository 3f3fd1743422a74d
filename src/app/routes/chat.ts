import { deferredScreen } from '@/components/deferred/deferredScreen';

import type { Screens } from './types';

export const chatScreens: Screens = {
  InboxTab: {
    navigators: ['tabs'],
    component: deferredScreen(() => import('../MainTabbar/ComingSoonTab'), 'ComingSoonTab'),
  },
};
