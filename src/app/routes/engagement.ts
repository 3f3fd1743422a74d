import { deferredScreen } from '@/components/deferred/deferredScreen';

import type { Screens } from './types';

export const engagementScreens: Screens = {
  NotificationRequestPermission: {
    navigators: ['main'],
    component: deferredScreen(
      () => import('@/screens/engagement/NotificationRequestPermission/NotificationRequestPermission'),
      'NotificationRequestPermission',
    ),
  },
  OnboardReviewApp: {
    navigators: ['main'],
    component: deferredScreen(
      () => import('@/screens/engagement/OnboardReviewApp/OnboardReviewApp'),
      'OnboardReviewApp',
    ),
    options: { presentation: 'transparentModal', animation: 'fade', contentStyle: { backgroundColor: 'transparent' } },
  },
  ShareFacebook: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/engagement/ShareFacebook/ShareFacebook'), 'ShareFacebook'),
  },
};
