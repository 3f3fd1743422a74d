import { deferredScreen } from '@/components/deferred/deferredScreen';

import type { Screens } from './types';

export const accountScreens: Screens = {
  FAQs: {
    navigators: ['main', 'converting'],
    component: deferredScreen(() => import('@/screens/information/FAQs'), 'FAQs'),
  },
  PrivatePolicy: {
    navigators: ['socialConverting'],
    component: deferredScreen(() => import('@/screens/information/PrivatePolicy'), 'PrivatePolicy'),
  },
  ProfileTab: {
    navigators: ['tabs'],
    component: deferredScreen(() => import('@/screens/profile/Profile/Profile'), 'Profile'),
  },
  PublicProfile: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/profile/PublicProfile/PublicProfile'), 'PublicProfile'),
  },
  ReportUser: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/profile/ReportUser/ReportUser'), 'ReportUser'),
  },
  Terms: {
    navigators: ['main', 'auth', 'inAppAuth', 'phoneConverting', 'socialConverting'],
    component: deferredScreen(() => import('@/screens/information/Terms'), 'Terms'),
  },
};
