/*
 * Checks which screens the signed-in stack offers as the profile, the districts and the locale
 * mode change. Each test puts actions into the store, before or after rendering, and reads the
 * route names from the navigation state. Four screens are mocked to render nothing, so the results
 * depend on the gate and the navigator rather than on their content.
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
jest.mock('../MainTabbar/MainTabbar', () => ({ MainTabbar: () => null }));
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
 * Dispatches the results of both profile requests in one call. An omitted list means a user with
 * no district.
 */
const loadProfile = (accountType?: AccountType, locales: Locale[] = []) =>
  dispatch(
    ProfileSuccessAction({ ...initState.userProfile, id: 7, accountType }),
    ProfileStatusSuccessAction({ locales }),
  );

test('a new user passes the gates in order', () => {
  show();
  expect(routeNames()).toEqual(['Blank']);
  // Opened on top of Blank, this screen must go when the gate changes, as the single route after
  // the next step shows.
  act(() => NavigationServices.navigate('InAppAuthStack', { screen: 'SignIn' }));
  expect(routeNames()).toEqual(['Blank', 'InAppAuthStack']);

  loadProfile('GUEST');
  expect(routeNames()).toEqual(['OnboardLocaleStack']);

  // A district alone isn't enough: with no locale mode chosen, the user reaches the detecting
  // screen first.
  loadProfile('GUEST', [home]);
  expect(routeNames()).toEqual(['InitializingStack']);

  // The callback arrives as a route param, so the test can play the part of the screen that picks
  // a location.
  const { onSelectLocation } = paramsOf('InitializingStack');
  act(() => onSelectLocation({ ...home, radius: 10 }, 'CURRENT_LOCALE'));
  expect(routeNames()).toEqual(['MainTabbar']);
  expect(currentLocaleTempSelector.selector(getState())).toMatchObject({ shortName: 'Bình Thạnh', radius: 10 });

  // With no district left, the user is back at the district picker.
  act(() => onSelectLocation(undefined as never, 'CURRENT_LOCALE'));
  loadProfile('GUEST');
  expect(routeNames()).toEqual(['OnboardLocaleStack']);
});

test('a user with a saved district goes straight to the tabs, and stays there after switching to GPS', () => {
  loadProfile('EMAIL', [home]);
  dispatch(SetUsingLocaleModeAction('SAVED_LOCALE'));
  show();
  expect(routeNames()).toEqual(['MainTabbar']);

  dispatch(SetUsingLocaleModeAction('CURRENT_LOCALE'));
  expect(routeNames()).toEqual(['MainTabbar']);
});

test('a legacy account must be converted first, even if it has a district', () => {
  loadProfile('ZALO', [home]);
  show();
  expect(routeNames()).toEqual(['MorvaniUsersConverting']);
});

test('ANDROID_RELOAD_SCREEN remounts the screens', async () => {
  loadProfile('GUEST', [home]);
  dispatch(SetUsingLocaleModeAction('SAVED_LOCALE'));
  show();
  // The route name is the same before and after the reload, so a new key is the proof that the
  // tabs were mounted afresh.
  const { key } = currentRoute();
  act(() => NavigationServices.push('WhatNew'));

  act(() => emitter.emit('ANDROID_RELOAD_SCREEN'));
  expect(routeNames()).toEqual(['Blank']);
  await wait(400);
  expect(routeNames()).toEqual(['MainTabbar']);
  expect(currentRoute().key).not.toBe(key);
});
