/*
 * Gives screen tests a small harness: a store with just the profile slice, a native stack, and
 * helpers for time, presses and late answers. `openScreen` renders everything, navigates to the
 * screen and returns functions to read the profile and the current route. The helpers advance
 * Jest's clock, so fake timers must be on.
 */
import { createNavigationContainerRef, NavigationContainer, type ParamListBase } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { Provider } from 'react-redux';
import { combineReducers, legacy_createStore } from 'redux';

import { initState, MyProfile } from '@/state/MyProfile/reducer';

const Stack = createNativeStackNavigator();
/**
 * Lies under the tested screen, so that going back has somewhere to go.
 */
const Home = () => null;

export const answer = <Data,>(data?: Data) => ({ responseCode: 200, data });
export const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

/** Waits until the button takes presses again, and a sheet has gone. */
export async function press(name: string | RegExp, role = 'button') {
  // `getByRole` throws if no element matches or several do, so the name must be unique for its
  // role.
  fireEvent.press(screen.getByRole(role, { name }));
  await wait(500);
  await wait(500);
}

/** A call that is answered when the test says so. */
export function pending<Answer>() {
  // Assigned at once, as a promise runs its executor synchronously; `answer` can therefore be
  // called right after `pending` returns.
  let resolve: (answer: Answer) => void;
  const promise = new Promise<Answer>(settle => (resolve = settle));
  return { promise, answer: (value: Answer) => act(async () => resolve(value)) };
}

/** Opens a screen over another one, with a real profile slice behind it. */
export async function openScreen(Screen: ComponentType<any>, profile: Partial<typeof initState>, params?: object) {
  // Overrides lie on top of the initial state, so a test names only the fields it needs.
  const store = legacy_createStore(combineReducers({ MyProfile }), { MyProfile: { ...initState, ...profile } });
  const navigation = createNavigationContainerRef<ParamListBase>();
  render(
    <Provider store={store}>
      <NavigationContainer ref={navigation}>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="Home" component={Home} />
          <Stack.Screen name="Screen" component={Screen} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  const open = async () => {
    act(() => navigation.navigate('Screen', params));
    await wait(300);
    await wait(50);
  };
  await open();
  return {
    store,
    open,
    profile: () => store.getState().MyProfile,
    isOpen: () => navigation.getCurrentRoute()?.name === 'Screen',
  };
}
