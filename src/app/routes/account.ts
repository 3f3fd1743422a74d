/*
 * Declares the screens for the user's profile, identity checks, feedback and information pages as
 * plain data. Each entry names the navigators that offer the screen and wraps a dynamic import, so
 * building this map doesn't load the screen modules. `ScreenRegistry` merges the map with those of
 * the other areas, and `screensOf` then picks entries by navigator. A screen missing from a
 * navigator's list can't be opened in that navigator, even if its route name exists elsewhere.
 */
import { deferredScreen } from '@/components/deferred/deferredScreen';

import type { Screens } from './types';

/**
 * The key is the route name, while the second argument of `deferredScreen` follows the module;
 * they differ for "ProfileTab", whose component is `Profile`. Import paths stay literal, because
 * the bundler has to resolve them at build time. `Terms` is listed for five navigators, so the
 * sign-in and converting flows can show it too, whereas `PrivatePolicy` belongs to
 * "socialConverting" alone and isn't reachable from "main". This map is spread first in the
 * registry, so an equal key in another area would replace the entry here. Tests mock the profile
 * module by its path, which must change together with the import.
 */
export const accountScreens: Screens = {
  AccountSettings: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/profile/AccountSettings/AccountSettings'), 'AccountSettings'),
  },
  BlockedUsers: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/profile/BlockedUsers/BlockedUsers'), 'BlockedUsers'),
  },
  ChangePassword: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/profile/ChangePassword/ChangePassword'), 'ChangePassword'),
  },
  ChooseTypeOfDocument: {
    navigators: ['main'],
    component: deferredScreen(
      () => import('@/screens/verification/ChooseTypeOfDocument/ChooseTypeOfDocument'),
      'ChooseTypeOfDocument',
    ),
  },
  ConfirmEmail: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/verification/ConfirmEmail/ConfirmEmail'), 'ConfirmEmail'),
  },
  DeleteAccount: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/profile/DeleteAccount/DeleteAccount'), 'DeleteAccount'),
  },
  EditProfile: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/profile/EditProfile/EditProfile'), 'EditProfile'),
  },
  EnterFriendCode: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/profile/EnterFriendCode/EnterFriendCode'), 'EnterFriendCode'),
  },
  FAQs: {
    navigators: ['main', 'converting'],
    component: deferredScreen(() => import('@/screens/information/FAQs'), 'FAQs'),
  },
  FeedbackHistory: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/profile/FeedbackHistory/FeedbackHistory'), 'FeedbackHistory'),
  },
  Followers: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/profile/Followers/Followers'), 'Followers'),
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
  RejectVerifyID: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/verification/RejectVerifyID/RejectVerifyID'), 'RejectVerifyID'),
  },
  ReportUser: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/profile/ReportUser/ReportUser'), 'ReportUser'),
  },
  SendEmailAgain: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/verification/SendEmailAgain/SendEmailAgain'), 'SendEmailAgain'),
  },
  SendFeedback: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/profile/SendFeedback/SendFeedback'), 'SendFeedback'),
  },
  ShareYourCode: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/profile/ShareYourCode/ShareYourCode'), 'ShareYourCode'),
  },
  TakeImageToVerify: {
    navigators: ['main'],
    component: deferredScreen(
      () => import('@/screens/verification/TakeImageToVerify/TakeImageToVerify'),
      'TakeImageToVerify',
    ),
  },
  Terms: {
    navigators: ['main', 'auth', 'inAppAuth', 'phoneConverting', 'socialConverting'],
    component: deferredScreen(() => import('@/screens/information/Terms'), 'Terms'),
  },
  VerifyID: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/verification/VerifyID/VerifyID'), 'VerifyID'),
  },
  VerifyIdSuccess: {
    navigators: ['main'],
    component: deferredScreen(
      () => import('@/screens/verification/VerifyIdSuccess/VerifyIdSuccess'),
      'VerifyIdSuccess',
    ),
  },
  WaitingVerifyID: {
    navigators: ['main'],
    // A swipe would lead back to the submitted photo.
    options: { gestureEnabled: false },
    component: deferredScreen(
      () => import('@/screens/verification/WaitingVerifyID/WaitingVerifyID'),
      'WaitingVerifyID',
    ),
  },
};
