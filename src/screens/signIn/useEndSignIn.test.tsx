import { createNavigationContainerRef, NavigationContainer, type ParamListBase } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Provider } from 'react-redux';

import { LoginSuccessAction } from '@/state/Login/actions';
import { store } from '@/state/store';
import { NavigationServices } from '@/utils/NavigationServices';

import { AuthStackProvider } from './AuthStackContext';
import { useEndSignIn } from './useEndSignIn';

const Stack = createNativeStackNavigator();
const container = createNavigationContainerRef<ParamListBase>();
const callbackResult = jest.fn();

function SignIn() {
  const endSignIn = useEndSignIn(350);
  return <Text onPress={() => endSignIn(LoginSuccessAction({ token: 'new' }, 'username/password'))}>Sign in</Text>;
}

const SignInScreens = () => (
  <AuthStackProvider value={{ callbackResult }}>
    <Stack.Navigator>
      <Stack.Screen name="SignIn" component={SignIn} />
    </Stack.Navigator>
  </AuthStackProvider>
);

const Other = () => null;

test.each([
  ['closes the sign-in', [], ['MainTabbar']],
  ['leaves alone what has opened over it', ['Other'], ['MainTabbar', 'Other']],
])('the end of a sign-in %s, and lets the interrupted action go on', (_, opened, left) => {
  jest.useFakeTimers();
  callbackResult.mockClear();
  const routes = ['MainTabbar', 'InAppAuthStack', ...opened].map(name => ({ name }));
  render(
    <Provider store={store}>
      <NavigationContainer
        ref={container}
        initialState={{ index: routes.length - 1, routes }}
        onReady={() => NavigationServices.setContainer(container)}
      >
        <Stack.Navigator>
          <Stack.Screen name="MainTabbar" component={Other} />
          <Stack.Screen name="InAppAuthStack" component={SignInScreens} />
          <Stack.Screen name="Other" component={Other} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  fireEvent.press(screen.getByText('Sign in', { includeHiddenElements: true }));
  expect(container.getRootState()!.routes.map(({ name }) => name)).toEqual(left);
  expect(callbackResult).not.toHaveBeenCalled();
  act(() => jest.advanceTimersByTime(350));
  expect(callbackResult.mock.calls).toEqual([[]]);
  jest.useRealTimers();
});
