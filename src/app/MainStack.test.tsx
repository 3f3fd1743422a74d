import { createNavigationContainerRef, NavigationContainer, type ParamListBase } from '@react-navigation/native';
import { act, render } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { TourGuideProvider } from '@/components/tour/TourGuide';
import type { Locale } from '@/models/Locale';
import type { AccountType } from '@/models/UserProfile';
import {
  ProfileStatusSuccessAction,
  ProfileSuccessAction,
  SetUsingLocaleModeAction,
  SignOutSuccessAction,
} from '@/state/MyProfile/actions';
import { initState } from '@/state/MyProfile/reducer';
import { currentLocaleTempSelector } from '@/state/selectors';
import { store } from '@/state/store';
import { emitter } from '@/utils/emitter';
import { NavigationServices } from '@/utils/NavigationServices';

import { MainStack } from './MainStack';
import { useNavigationCommands } from './navigationCommands';

jest.mock('./signInScreens', () => {
  const Empty = () => null;
  return { afterSignIn: [], signInScreens: new Proxy({}, { get: () => () => Empty }) };
});
jest.mock('./MainTabbar/MainTabbar', () => ({ MainTabbar: () => null }));
jest.mock('@/screens/locale/InitializingStack/InitializingStack', () => ({ InitializingStack: () => null }));
jest.mock('@/screens/locale/OnboardLocaleStack/OnboardLocaleStack', () => ({ OnboardLocaleStack: () => null }));

const container = createNavigationContainerRef<ParamListBase>();

function Root() {
  useNavigationCommands(container);
  return (
    <Provider store={store}>
      <TourGuideProvider labels={{} as never} renderTooltip={() => null}>
        <NavigationContainer ref={container} onReady={() => NavigationServices.setContainer(container)}>
          <MainStack />
        </NavigationContainer>
      </TourGuideProvider>
    </Provider>
  );
}

const home: Locale = { id: 12, shortName: 'Bình Thạnh', lat: 10.8, lng: 106.7, isCurrent: true };

const shown = () => container.getRootState()!.routes.map(({ name }) => name);

const know = (accountType?: AccountType, locales: Locale[] = []) => {
  store.dispatch(ProfileSuccessAction({ ...initState.userProfile, id: 7, accountType }));
  store.dispatch(ProfileStatusSuccessAction({ locales }));
};

beforeEach(() => {
  jest.useFakeTimers();
  // Routes may carry functions here.
  jest.spyOn(console, 'warn').mockImplementation();
  store.dispatch(SignOutSuccessAction());
});

afterEach(() => jest.useRealTimers());

test('a newcomer passes the gates one after another', () => {
  render(<Root />);
  expect(shown()).toEqual(['Blank']);

  act(() => know('GUEST'));
  expect(shown()).toEqual(['OnboardLocaleStack']);

  act(() => know('GUEST', [home]));
  expect(shown()).toEqual(['InitializingStack']);

  const { onSelectLocation } = container.getCurrentRoute()!.params as any;
  act(() => onSelectLocation({ ...home, radius: 10 }, 'CURRENT_LOCALE'));
  expect(shown()).toEqual(['MainTabbar']);
  expect(currentLocaleTempSelector.selector(store.getState())).toMatchObject({ shortName: 'Bình Thạnh', radius: 10 });

  // Back to the choice of a district when he has none any more.
  act(() => onSelectLocation(undefined, 'CURRENT_LOCALE'));
  act(() => know('GUEST'));
  expect(shown()).toEqual(['OnboardLocaleStack']);
});

test('who works in a saved district finds the tabs at once, and keeps them when he changes to his position', () => {
  know('EMAIL', [home]);
  store.dispatch(SetUsingLocaleModeAction('SAVED_LOCALE'));
  render(<Root />);
  expect(shown()).toEqual(['MainTabbar']);

  act(() => void store.dispatch(SetUsingLocaleModeAction('CURRENT_LOCALE')));
  expect(shown()).toEqual(['MainTabbar']);
});

test('an account of old times can only be converted, whatever its districts', () => {
  know('ZALO', [home]);
  render(<Root />);
  expect(shown()).toEqual(['MorvaniUsersConverting']);
});

test('the screens are built anew when Android has to begin again', () => {
  know('GUEST', [home]);
  store.dispatch(SetUsingLocaleModeAction('SAVED_LOCALE'));
  render(<Root />);
  act(() => NavigationServices.push('WhatNew'));
  const { key } = container.getRootState()!.routes[0]!;

  act(() => emitter.emit('ANDROID_RELOAD_SCREEN'));
  expect(shown()).toEqual(['Blank']);
  act(() => jest.advanceTimersByTime(400));
  expect(shown()).toEqual(['MainTabbar']);
  expect(container.getRootState()!.routes[0]!.key).not.toBe(key);
});
