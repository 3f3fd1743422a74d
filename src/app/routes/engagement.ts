/*
 * Registers the routes for events, notifications, sharing and the app review prompt, each in the
 * main navigator. Their modules are imported inside functions, so they aren't loaded along with
 * this table.
 */
import { deferredScreen } from '@/components/deferred/deferredScreen';

import type { Screens } from './types';

/**
 * `OnboardReviewApp` is the one entry with options: it fades in as a popup over the screen before
 * it. It needs both the `transparentModal` presentation, which keeps that screen visible, and the
 * transparent `contentStyle`, without which the popup's own background would cover it. Having a
 * `presentation`, it also follows the iOS rule described at `ScreenEntry.options`.
 */
export const engagementScreens: Screens = {
  EventCard: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/engagement/EventCard/EventCard'), 'EventCard'),
  },
  NotificationList: {
    navigators: ['main'],
    component: deferredScreen(
      () => import('@/screens/engagement/NotificationList/NotificationList'),
      'NotificationList',
    ),
  },
  NotificationRequestPermission: {
    navigators: ['main'],
    component: deferredScreen(
      () => import('@/screens/engagement/NotificationRequestPermission/NotificationRequestPermission'),
      'NotificationRequestPermission',
    ),
  },
  NotificationSetting: {
    navigators: ['main'],
    component: deferredScreen(
      () => import('@/screens/engagement/NotificationSetting/NotificationSetting'),
      'NotificationSetting',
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
  Tet2021: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/engagement/Tet2021/Tet2021'), 'Tet2021'),
  },
  Tet2021ViewGift: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/engagement/Tet2021ViewGift/Tet2021ViewGift'), 'Tet2021ViewGift'),
  },
};
