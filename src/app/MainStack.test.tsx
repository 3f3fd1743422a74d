/*
 * Checks which routes the main stack offers as the stored profile, districts and locale mode
 * change. The neighbouring screens are mocked to render nothing, so the tests read route names and
 * params instead of content. A test that dispatches before it renders starts at its final gate;
 * the first renders an empty state and then moves on step by step.
 */
import { act, render } from '@testing-library/react-native';

import type { Locale } from '@/models/Locale';
import type { AccountType } from '@/models/UserProfile';
import { ProfileStatusSuccessAction, ProfileSuccessAction, SetUsingLocaleModeAction } from '@/state/MyProfile/actions';
import { initState } from '@/state/MyProfile/reducer';
import { currentLocaleTempSelector } from '@/state/selectors';
import {
  currentRoute,
  dispatch,
  getState,
  paramsOf,
  Providers,
  routeNames,
  TestNavigationContainer,
  wait,
} from '@/testing';
import { emitter } from '@/utils/emitter';
import { NavigationServices } from '@/utils/NavigationServices';

import { MainStack } from './MainStack';

jest.mock('@/screens/signIn/Intro/Intro', () => ({ Intro: () => null }));
jest.mock('./MainTabbar/MainTabbar', () => ({ MainTabbar: () => null }));
jest.mock('@/screens/locale/InitializingStack/InitializingStack', () => ({ InitializingStack: () => null }));
jest.mock('@/screens/locale/OnboardLocaleStack/SelectHomeLocale', () => ({ SelectHomeLocale: () => null }));

const show = () =>
  render(
    <TestNavigationContainer>
      <MainStack />
    </TestNavigationContainer>,
    { wrapper: Providers },
  );

const home: Locale = { id: 12, shortName: 'Bình Thạnh', lat: 10.8, lng: 106.7, isCurrent: true };

/**
 * Without locales the user counts as having no district, which is what sends a guest to
 * onboarding.
 */
const know = (accountType?: AccountType, locales: Locale[] = []) =>
  dispatch(
    ProfileSuccessAction({ ...initState.userProfile, id: 7, accountType }),
    ProfileStatusSuccessAction({ locales }),
  );

test('a newcomer passes the gates one after another', () => {
  show();
  expect(routeNames()).toEqual(['Blank']);

  know('GUEST');
  expect(routeNames()).toEqual(['OnboardLocaleStack']);

  know('GUEST', [home]);
  expect(routeNames()).toEqual(['InitializingStack']);

  // The mocked screen never calls its callback, so the test takes it from the route params and
  // plays the user's choice itself.
  const { onSelectLocation } = paramsOf('InitializingStack');
  act(() => onSelectLocation({ ...home, radius: 10 }, 'CURRENT_LOCALE'));
  expect(routeNames()).toEqual(['MainTabbar']);
  expect(currentLocaleTempSelector.selector(getState())).toMatchObject({ shortName: 'Bình Thạnh', radius: 10 });

  // Back to the choice of a district when he has none any more.
  act(() => onSelectLocation(undefined as never, 'CURRENT_LOCALE'));
  know('GUEST');
  expect(routeNames()).toEqual(['OnboardLocaleStack']);
});

test('who works in a saved district finds the tabs at once, and keeps them when he changes to his position', () => {
  know('EMAIL', [home]);
  dispatch(SetUsingLocaleModeAction('SAVED_LOCALE'));
  show();
  expect(routeNames()).toEqual(['MainTabbar']);

  // The opened gate must not fall back to InitializingStack just because the mode changes.
  dispatch(SetUsingLocaleModeAction('CURRENT_LOCALE'));
  expect(routeNames()).toEqual(['MainTabbar']);
});

test('an account of old times can only be converted, whatever its districts', () => {
  // The district is given on purpose: with a GUEST account it would lead further, but the account
  // type is decided first.
  know('ZALO', [home]);
  show();
  expect(routeNames()).toEqual(['MorvaniUsersConverting']);
});

test('the screens are built anew when Android has to begin again', async () => {
  know('GUEST', [home]);
  dispatch(SetUsingLocaleModeAction('SAVED_LOCALE'));
  show();
  const { key } = currentRoute();
  // A second screen on top shows that the rebuild also drops what lay over the tabs.
  act(() => NavigationServices.push('WhatNew'));

  act(() => emitter.emit('ANDROID_RELOAD_SCREEN'));
  expect(routeNames()).toEqual(['Blank']);
  await wait(400);
  expect(routeNames()).toEqual(['MainTabbar']);
  // The name alone would also match a route that had survived; a different key proves that it is a
  // new one.
  expect(currentRoute().key).not.toBe(key);
});
