/*
 * Runs the navigation root against a fake backend and checks which screen is open after sign-in,
 * sign-out, a change of account, a lost network and a forced update. The session token links the
 * parts: signing in stores it, and the backend picks the profile by it. Several screens, push,
 * sockets and analytics are mocked, while the store and the navigation container are not. The
 * helpers wait after each change, since the root defers its profile requests and version check.
 */
import { act, render, screen } from '@testing-library/react-native';
import { useEffect } from 'react';

import { beginSession } from '@/flows/session/beginSession';
import { ApiError } from '@/models/ApiError';
import type { Locale } from '@/models/Locale';
import type { UserProfile } from '@/models/UserProfile';
import { LoginSuccessAction, SessionRenewedAction } from '@/state/Login/actions';
import { SetUsingLocaleModeAction, SignOutRequestAction } from '@/state/MyProfile/actions';
import { backend, delayed, dispatch, getState, press, Providers, startWatchers, wait } from '@/testing';
import { setCurrentScreen } from '@/utils/analytics';
import { versionChecker } from '@/utils/functional/versions';
import { NavigationServices } from '@/utils/NavigationServices';

import { NavigationRoot } from './NavigationRoot';

const mockOpened = jest.fn();

/**
 * Counts its mounts through the empty dependency list, so a test can tell tabs that stayed open
 * from tabs that were closed and opened again.
 */
function MockTabs() {
  useEffect(() => mockOpened(), []);
  return null;
}

/**
 * Holds the listener that the app registers, so a test can deliver a tapped push by hand. The mock
 * prefix matters: Jest hoists jest.mock calls and rejects factories that use outer variables
 * without it.
 */
let mockTap: (message: object) => void;
jest.mock('@/platform/push/push', () => ({
  getInitialPush: async () => undefined,
  onPushOpened: (listener: typeof mockTap) => {
    mockTap = listener;
    return () => undefined;
  },
}));
jest.mock('@/flows/socket/inittialSocket');
jest.mock('@/services/socket/socketClient');
jest.mock('@/utils/analytics');
jest.mock('@/utils/functional/versions');
jest.mock('../useLaunchTasks', () => ({ useLaunchTasks: jest.fn() }));
jest.mock('@/screens/signIn/Intro/Intro', () => ({ Intro: () => null }));
// A getter puts off the lookup of MockTabs until the component is read, instead of resolving it
// while the mocked module is built.
jest.mock('../MainTabbar/MainTabbar', () => ({
  get MainTabbar() {
    return MockTabs;
  },
}));
jest.mock('@/screens/locale/OnboardLocaleStack/SelectHomeLocale', () => ({ SelectHomeLocale: () => null }));
jest.mock('@/screens/shell/UpdateApp/UpdateApp', () => ({ UpdateApp: () => null }));
jest.mock('@/screens/shell/WhatNew/WhatNew', () => ({ WhatNew: () => null }));

/**
 * Keyed by session token, not by id.
 */
const profiles: Record<string, object> = {
  guest: { id: 1, accountType: 'GUEST' },
  member: { id: 2, accountType: 'EMAIL' },
  other: { id: 3, accountType: 'EMAIL' },
};
const locales: Locale[] = [{ id: 12, shortName: 'Bình Thạnh', lat: 10.8, lng: 106.7, isCurrent: true }];

let isOffline: boolean;

const shown = () => NavigationServices.getCurrentRoute()?.name;

/**
 * Treats every token but 'guest' as a password login, then leaves time for the deferred profile
 * requests.
 */
async function signIn(token: string) {
  dispatch(LoginSuccessAction({ token }, token === 'guest' ? 'guest' : 'username/password'));
  await wait(1000);
}

/** What the sign-in screens do. `profile` is missing if it couldn't be loaded. */
async function signInAsMember(profile?: UserProfile) {
  act(() => beginSession(LoginSuccessAction({ token: 'member' }, 'username/password'), { locales }, profile));
  await wait(1000);
}

async function signOut() {
  dispatch(SignOutRequestAction());
  await wait(1000);
}

beforeEach(() => {
  jest.mocked(versionChecker).mockResolvedValue('match');
  isOffline = false;
  // Reads the token and the offline flag at each request, so a test can switch the account or the
  // network midway. Paths other than the profile get the districts.
  backend.onAny(({ path }) => {
    const token = getState().AuthPersistent.session?.token ?? '';
    if (isOffline) {
      return new ApiError(601);
    }
    return { data: path === '/private/profile' ? profiles[token] : { locales } };
  });
  startWatchers();
  dispatch(SetUsingLocaleModeAction('SAVED_LOCALE'));
  render(<NavigationRoot />, { wrapper: Providers });
});

test('a notification tapped before the tabs mount is stored for them', async () => {
  const message = { messageId: '1', data: { action: 'BIDDING_LIST_SCREEN' } };
  mockTap(message);
  expect(getState().DynamicLinkReducer.initialNotification).toEqual(message);
});

test('signing in opens the app, and signing out closes every screen', async () => {
  // A blank token trims to nothing, so it counts as signed out: the intro stays open and no
  // version check starts.
  await signIn(' ');
  expect(shown()).toBe('Intro');
  expect(versionChecker).not.toHaveBeenCalled();

  await signIn('guest');
  expect(shown()).toBe('MainTabbar');
  act(() => NavigationServices.push('WhatNew'));
  act(() => NavigationServices.push('WhatNew'));

  await signOut();
  expect(shown()).toBe('Intro');
  expect(mockOpened).toHaveBeenCalledTimes(1);
  // Intro, the first view, isn't reported, and two pushes of WhatNew in a row give one entry
  // because the name didn't change.
  expect(jest.mocked(setCurrentScreen).mock.calls.map(([name]) => name)).toEqual([
    'Blank',
    'MainTabbar',
    'WhatNew',
    'Intro',
  ]);

  dispatch(SetUsingLocaleModeAction('SAVED_LOCALE'));
  await signIn('member');
  expect(shown()).toBe('MainTabbar');
  expect(NavigationServices.areTabsOpen()).toBe(true);
});

test('a guest who signs in stays on the tabs', async () => {
  await signIn('guest');
  act(() => NavigationServices.push('WhatNew'));
  await signInAsMember(profiles.member as UserProfile);
  expect(getState().MyProfile.userProfile).toEqual(profiles.member);
  // WhatNew still on top and a single mount of the tabs show that the guest's stack was kept.
  expect([shown(), mockOpened.mock.calls.length]).toEqual(['WhatNew', 1]);
});

test('a guest who signs in without a network sees nothing of the guest, and can load the profile again', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  await signIn('guest');
  isOffline = true;
  await signInAsMember();
  expect(shown()).toBe('Blank');

  isOffline = false;
  await press(screen.getByText('Tải lại'), { waitMs: 1000 });
  expect([shown(), getState().MyProfile.userProfile]).toEqual(['MainTabbar', profiles.member]);
});

test("one member's screens close when another takes over, without the onboarding", async () => {
  await signIn('other');
  act(() => NavigationServices.push('WhatNew'));
  await signInAsMember(profiles.member as UserProfile);
  // The second mount shows that the tabs were replaced, although the route name is the same.
  expect([shown(), mockOpened.mock.calls.length]).toEqual(['MainTabbar', 2]);
  expect(jest.mocked(setCurrentScreen).mock.calls.map(([name]) => name)).toEqual([
    'Blank',
    'MainTabbar',
    'WhatNew',
    'MainTabbar',
  ]);
});

test('a user who goes offline right after signing in can retry', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  isOffline = true;
  await signIn('guest');
  expect(shown()).toBe('Blank');

  isOffline = false;
  await press(screen.getByText('Tải lại'), { waitMs: 1000 });
  expect(shown()).toBe('MainTabbar');
});

test('a new token of the same person reloads nothing and closes no screen', async () => {
  await signIn('guest');
  act(() => NavigationServices.push('WhatNew'));
  // Lets the work of the first session run out, so that requests counted afterwards come from the
  // renewal.
  await wait(5000);
  const sent = backend.calls().length;
  dispatch(SessionRenewedAction({ token: 'renewed' }));
  await wait(5000);
  expect(shown()).toBe('WhatNew');
  expect(backend.calls()).toHaveLength(sent);
  expect(versionChecker).toHaveBeenCalledTimes(1);
});

test('an outdated version stays blocked, even if the check responds late', async () => {
  // The answer takes 5000 ms, longer than the 1000 that signIn waits, so WhatNew is pushed before
  // the result lands.
  jest.mocked(versionChecker).mockImplementation(() => delayed(5000, 'needed_update' as const));
  await signIn('guest');
  act(() => NavigationServices.push('WhatNew'));
  await wait(5000);
  expect(NavigationServices.getCurrentRoute()).toMatchObject({ name: 'ForceUpdateApp', params: { force: true } });

  // None of these may lift the block: navigating, a reset, signing out, or a new session for which
  // the checker would answer 'match'.
  act(() => NavigationServices.navigate('WhatNew'));
  act(() => NavigationServices.resetRoot());
  await signOut();
  jest.mocked(versionChecker).mockResolvedValue('match');
  await signIn('member');
  expect(NavigationServices.getCurrentRoute()).toMatchObject({ name: 'ForceUpdateApp', params: { force: true } });
});
