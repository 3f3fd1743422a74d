/*
 * Registers the routes for signing in, signing up, resetting a password and converting accounts.
 * Many screens are listed in several navigators, so that one component serves the first sign-in,
 * the one inside the app and the converting flows. Nested navigators and `Intro` are returned by
 * getters, and the other screens are deferred.
 */
import { deferredScreen } from '@/components/deferred/deferredScreen';
import { Intro } from '@/screens/signIn/Intro/Intro';

import { InAppAuthStack, PhoneConvertingFlow, SocialConvertingFlow } from '../navigation/nestedStacks';

import type { Screens } from './types';

/**
 * The lists of navigators decide where a flow can continue: a step that is missing from one can't
 * be opened by name there. For example, `SignUpVerifyOTP` is in `socialConverting` but not in
 * `phoneConverting`, which starts at `SignUpCreatePassword`.
 */
export const signInScreens: Screens = {
  ForgotPasswordCreatePassword: {
    navigators: ['auth', 'inAppAuth', 'main'],
    component: deferredScreen(
      () => import('@/screens/signIn/ForgotPasswordCreatePassword/ForgotPasswordCreatePassword'),
      'ForgotPasswordCreatePassword',
    ),
  },
  ForgotPasswordVerifyOTP: {
    navigators: ['auth', 'inAppAuth'],
    component: deferredScreen(
      () => import('@/screens/signIn/ForgotPasswordVerifyOTP/ForgotPasswordVerifyOTP'),
      'ForgotPasswordVerifyOTP',
    ),
  },
  InAppAuthStack: {
    // A session can also expire before the tabs open.
    navigators: ['main', 'waiting', 'converting', 'onboarding', 'detecting'],
    // The getter reads `InAppAuthStack` when it is called, not while this table is built. The list
    // above covers the five sets of screens that `MainStack` can show.
    getComponent: () => InAppAuthStack,
  },
  Intro: { navigators: ['auth'], getComponent: () => Intro },
  MorvaniUsersConverting: {
    navigators: ['converting'],
    component: deferredScreen(
      () => import('@/screens/signIn/MorvaniUsersConverting/MorvaniUsersConverting'),
      'MorvaniUsersConverting',
    ),
  },
  OnboardPermissions: {
    navigators: ['auth'],
    component: deferredScreen(
      () => import('@/screens/signIn/OnboardPermissions/OnboardPermissions'),
      'OnboardPermissions',
    ),
  },
  PhoneConvertingFlow: { navigators: ['converting'], getComponent: () => PhoneConvertingFlow },
  SignIn: {
    navigators: ['auth', 'inAppAuth'],
    component: deferredScreen(() => import('@/screens/signIn/SignIn/SignIn'), 'SignIn'),
  },
  SignInFillPassword: {
    navigators: ['auth', 'inAppAuth'],
    component: deferredScreen(
      () => import('@/screens/signIn/SignInFillPassword/SignInFillPassword'),
      'SignInFillPassword',
    ),
  },
  SignUp: {
    navigators: ['auth', 'socialConverting'],
    component: deferredScreen(() => import('@/screens/signIn/SignUp/SignUp'), 'SignUp'),
  },
  SignUpCreatePassword: {
    navigators: ['auth', 'inAppAuth', 'phoneConverting', 'socialConverting'],
    component: deferredScreen(
      () => import('@/screens/signIn/SignUpCreatePassword/SignUpCreatePassword'),
      'SignUpCreatePassword',
    ),
  },
  SignUpVerifyOTP: {
    navigators: ['auth', 'inAppAuth', 'socialConverting'],
    component: deferredScreen(() => import('@/screens/signIn/SignUpVerifyOTP/SignUpVerifyOTP'), 'SignUpVerifyOTP'),
  },
  SocialConvertingFlow: { navigators: ['converting'], getComponent: () => SocialConvertingFlow },
};
