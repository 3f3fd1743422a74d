/*
 * Mounts a component in a stack of two screens with the app's store, and hands back functions that
 * cover it, uncover it and change the app state. App state listeners are collected in a local set,
 * so the test decides when they hear of a change. Jest's fake timers must be on before the call,
 * because it advances them itself.
 */
import { createNavigationContainerRef, NavigationContainer, type ParamListBase } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { AppState, type AppStateStatus } from 'react-native';
import { Provider } from 'react-redux';

import { store } from '@/state/store';

const Stack = createNativeStackNavigator();
const Nothing = () => null;

/**
 * The async variant lets promises settle between timers, and `act` applies the state updates they
 * cause.
 */
export const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

/** Shows a component on a screen that another can cover, in an app that can be left. For faked timers. */
export async function showOnScreen(component: ReactElement) {
  const container = createNavigationContainerRef<ParamListBase>();
  const listeners = new Set<(state: AppStateStatus) => void>();
  // This and the spy below have to precede `render`, or components that subscribe on mount would
  // miss the set.
  AppState.currentState = 'active';
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    listeners.add(listener);
    return { remove: () => listeners.delete(listener) };
  });

  render(
    <Provider store={store}>
      <NavigationContainer ref={container}>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="Shown">{() => component}</Stack.Screen>
          <Stack.Screen name="Cover" component={Nothing} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  // Runs what is due at once, so that the screen has settled before the test gets its handles.
  await pass(0);

  return {
    cover: () => act(async () => container.navigate('Cover')),
    uncover: () => act(async () => container.goBack()),
    // Calls the listeners only: `AppState.currentState` still reads 'active' afterwards.
    changeAppState: (state: AppStateStatus) => act(async () => listeners.forEach(listener => listener(state))),
  };
}
