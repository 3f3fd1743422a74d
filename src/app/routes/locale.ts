/*
 * Registers the routes that pick, add and verify a locale, both during onboarding and later from
 * the main navigator. `InitializingStack` and `OnboardLocaleStack` are the first routes of
 * `detecting` and `onboarding`, so they are imported directly and returned by getters.
 */
import { deferredScreen } from '@/components/deferred/deferredScreen';
import { InitializingStack } from '@/screens/locale/InitializingStack/InitializingStack';

import { OnboardLocaleStack } from '../navigation/nestedStacks';

import type { Screens } from './types';

/**
 * `AddingLocale` and `OnboardPickLocale` show the same component under two route names. Only the
 * first gets `flow: 'AppFlow'` as an initial param; the second starts without a `flow` unless the
 * caller passes one. A change to that component therefore affects both onboarding and the main
 * navigator.
 */
export const localeScreens: Screens = {
  AddingLocale: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/locale/AddingLocale/AddingLocale'), 'AddingLocale'),
    initialParams: { flow: 'AppFlow' },
  },
  InitializingStack: { navigators: ['detecting'], getComponent: () => InitializingStack },
  LocaleManagement: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/locale/LocaleManagement/LocaleManagement'), 'LocaleManagement'),
  },
  OnBoardingLocationPermission2: {
    navigators: ['main', 'onboardLocale'],
    component: deferredScreen(
      () => import('@/screens/locale/OnBoardingLocationPermission2/OnBoardingLocationPermission2'),
      'OnBoardingLocationPermission2',
    ),
  },
  OnboardLocaleStack: { navigators: ['onboarding'], getComponent: () => OnboardLocaleStack },
  OnboardPickLocale: {
    navigators: ['onboardLocale'],
    component: deferredScreen(() => import('@/screens/locale/AddingLocale/AddingLocale'), 'AddingLocale'),
  },
  SelectHomeLocale: {
    navigators: ['onboardLocale'],
    component: deferredScreen(() => import('@/screens/locale/OnboardLocaleStack/SelectHomeLocale'), 'SelectHomeLocale'),
  },
  VerifyLocationScreen: {
    navigators: ['main'],
    component: deferredScreen(
      () => import('@/screens/locale/VerifyLocationScreen/VerifyLocationScreen'),
      'VerifyLocationScreen',
    ),
  },
};
