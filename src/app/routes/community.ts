import { deferredScreen } from '@/components/deferred/deferredScreen';

import type { Screens } from './types';

export const communityScreens: Screens = {
  Community: {
    navigators: ['tabs'],
    component: deferredScreen(() => import('../MainTabbar/ComingSoonTab'), 'ComingSoonTab'),
  },
};
