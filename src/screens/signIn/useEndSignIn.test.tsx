import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { screen } from '@testing-library/react-native';

import { TextLink } from '@/components/text/TextLink';
import { LoginSuccessAction } from '@/state/Login/actions';
import { coverScreen, press, renderScreen, routeNames, wait } from '@/testing';

import { AuthStackProvider } from './AuthStackContext';
import { useEndSignIn } from './useEndSignIn';

const Stack = createNativeStackNavigator();
const callbackResult = jest.fn();

function SignIn() {
  const endSignIn = useEndSignIn(350);
  return (
    <TextLink onPress={() => endSignIn(LoginSuccessAction({ token: 'new' }, 'username/password'))}>Sign in</TextLink>
  );
}

const SignInScreens = () => (
  <AuthStackProvider value={{ callbackResult }}>
    <Stack.Navigator>
      <Stack.Screen name="SignIn" component={SignIn} />
    </Stack.Navigator>
  </AuthStackProvider>
);

test.each([
  ['closes the sign-in', false, ['MainTabbar']],
  ['keeps a screen opened over it', true, ['MainTabbar', 'Cover']],
])('finishing a sign-in %s, and resumes the interrupted action', async (_, isCovered, left) => {
  await renderScreen(<SignInScreens />, { name: 'InAppAuthStack' });
  if (isCovered) {
    await coverScreen();
  }
  await press(screen.getByText('Sign in', { includeHiddenElements: true }), { waitMs: 0 });
  expect(routeNames()).toEqual(left);
  expect(callbackResult).not.toHaveBeenCalled();
  await wait(350);
  expect(callbackResult.mock.calls).toEqual([[]]);
});
