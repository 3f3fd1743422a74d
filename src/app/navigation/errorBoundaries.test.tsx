/*
 * Drives the app's error boundaries by letting one named screen throw on demand. Heavy screens are
 * mocked with components that render just their name, while the real stack, tabs and fallback stay
 * in use. The module variable `broken` links each test to the mocks, which read it on every
 * render, so it must be set before the render that should fail or recover.
 */
import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { TopTabs } from '@/components/layout/TopTabs';
import { getState, navigate, press, Providers, routeNames, setState, TestNavigationContainer, wait } from '@/testing';

import { App } from '../App';
import { Tabs } from '../MainTabbar/Tabs';

import { AppStack } from './AppStack';

const ERROR = 'Xảy ra lỗi!';

let broken: string;

/**
 * A changed `broken` triggers no render by itself; a mount, a retry or a `rerender` has to follow
 * before it takes effect.
 */
function MockScreen({ name }: { name: string }) {
  if (name === broken) {
    throw new Error(`${name} is broken`);
  }
  return <Text>{name}</Text>;
}

/**
 * Jest lifts `jest.mock` calls above the imports and lets their factories refer to outer variables
 * only if the name starts with "mock", in any case. The factories touch these components only
 * while rendering, when the constants are initialised.
 */
const MockTabs = () => <Tabs />;

const MockHome = () => (
  <TopTabs.Navigator>
    {['Feed', 'Followed'].map(name => (
      <TopTabs.Screen key={name} name={name} options={{ title: `To ${name}` }}>
        {() => <MockScreen name={name} />}
      </TopTabs.Screen>
    ))}
  </TopTabs.Navigator>
);

jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);
jest.mock('./NavigationRoot', () => ({ NavigationRoot: () => <MockScreen name="Root" /> }));
jest.mock('../MainTabbar/MainTabbar', () => ({ MainTabbar: () => <MockTabs /> }));
jest.mock('@/screens/home/HomeTab/HomeTab', () => ({ HomeTab: () => <MockHome /> }));
jest.mock('@/screens/profile/Profile/Profile', () => ({ Profile: () => <MockScreen name="ProfileTab" /> }));
jest.mock('@/screens/shell/WhatNew/WhatNew', () => ({ WhatNew: () => <MockScreen name="WhatNew" /> }));
jest.mock('@/screens/signIn/SignIn/SignIn', () => ({ SignIn: () => <MockScreen name="InAppAuthStack" /> }));

beforeEach(() => {
  // React reports every error that a boundary catches.
  jest.spyOn(console, 'error').mockImplementation();
});

async function renderBroken(name: string) {
  broken = name;
  render(
    <TestNavigationContainer>
      <AppStack navigator="main" />
    </TestNavigationContainer>,
    { wrapper: Providers },
  );
  await wait();
}

test.each(['WhatNew', 'InAppAuthStack'] as const)('the user can go back from a broken %s', async name => {
  await renderBroken(name);
  await navigate(name, undefined);
  expect(screen.getByText(ERROR)).toBeVisible();

  await press('Quay lại');
  expect(routeNames()).toEqual(['MainTabbar']);
  expect(screen.getByText('Feed')).toBeVisible();
});

test.each([
  ['ProfileTab', /Cá nhân/, /Mặt hàng/],
  ['Followed', /To Followed/, /To Feed/],
])('a broken %s leaves the other tabs working, and recovers on retry', async (name, tab, otherTab) => {
  await renderBroken(name);
  await press(screen.getByText(tab));
  expect(screen.getByText(ERROR)).toBeVisible();
  // A tab has no screen of its own to go back to, so the fallback offers only the retry here.
  expect(screen.queryByLabelText('Quay lại')).toBeNull();

  await press(screen.getByText(otherTab));
  expect(screen.getByText('Feed')).toBeVisible();

  await press(screen.getByText(tab));
  // Cleared only once the failed tab is showing again, so that the recovery comes from pressing
  // retry.
  broken = '';
  await press('Thử lại');
  expect(screen.getByText(name)).toBeVisible();
});

test('retrying after an error outside any screen keeps the session and the draft', async () => {
  broken = '';
  render(<App />);
  await wait(100);
  const kept = {
    AuthPersistent: { session: { token: 'token' } },
    postProduct: { infoDescriptionPost: { name: 'Sofa' } },
  };
  setState(kept);

  broken = 'Root';
  // Renders the mounted app again, so that the root throws with the state already filled.
  screen.rerender(<App />);
  expect(screen.getByText(ERROR)).toBeVisible();

  broken = '';
  await press('Thử lại');
  expect(screen.getByText('Root')).toBeVisible();
  expect(getState()).toMatchObject(kept);
});
