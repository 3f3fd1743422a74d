import { deferredScreen } from '@/components/deferred/deferredScreen';

import type { Screens } from './types';

export const communityScreens: Screens = {
  Community: {
    navigators: ['tabs'],
    component: deferredScreen(() => import('../MainTabbar/ComingSoonTab'), 'ComingSoonTab'),
  },
  MembersOfThread: {
    navigators: ['main'],
    component: deferredScreen(
      () => import('@/screens_duskleaf/community/MembersOfThread/MembersOfThread'),
      'MembersOfThread',
    ),
  },
  ThreadDetail: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens_duskleaf/community/ThreadDetail/ThreadDetail'), 'ThreadDetail'),
    // Moving on to the next thread looks like scrolling down.
    options: ({ navigation, route }) => {
      const { routes } = navigation.getState();
      const below = routes[routes.findIndex(({ key }) => key === route.key) - 1];
      return below?.name === 'ThreadDetail' ? { animation: 'slide_from_bottom' } : {};
    },
  },
};
