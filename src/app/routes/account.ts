import { deferredScreen } from '@/components/deferred/deferredScreen';

import type { Screens } from './types';

export const accountScreens: Screens = {
  AccountSettings: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/profile/AccountSettings/AccountSettings'), 'AccountSettings'),
  },
  ChangePassword: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/profile/ChangePassword/ChangePassword'), 'ChangePassword'),
  },
  DeleteAccount: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/profile/DeleteAccount/DeleteAccount'), 'DeleteAccount'),
  },
  EditProfile: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/profile/EditProfile/EditProfile'), 'EditProfile'),
  },
  FAQs: {
    navigators: ['main', 'converting'],
    component: deferredScreen(() => import('@/screens/information/FAQs'), 'FAQs'),
  },
  Help: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/profile/Help/Help'), 'Help'),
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
