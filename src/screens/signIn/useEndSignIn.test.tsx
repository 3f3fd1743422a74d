/*
 * Checks what happens to the navigation, the interrupted action and a guest's unsent data when a
 * sign-in ends. A minimal sign-in screen calls the real hook inside a nested stack, and the tests
 * compare the routes that remain. They also cover a sign-in that another screen hides or that lies
 * below a second one.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, screen } from '@testing-library/react-native';

import { TextLink } from '@/components/text/TextLink';
import type { SendQueueItem } from '@/models/chat/ChatMessage';
import type { UserProfile } from '@/models/UserProfile';
import { LoginSuccessAction } from '@/state/Login/actions';
import { ProfileSuccessAction } from '@/state/MyProfile/actions';
import { CacheInfoAction } from '@/state/postProduct/actions';
import { hasPostDraft } from '@/state/postProduct/draft';
import { PushMessageToQueueAction } from '@/state/Socket/actions';
import {
  coverScreen,
  dispatch,
  getState,
  lastAlert,
  press,
  pressAlertButton,
  renderScreen,
  routeNames,
  wait,
} from '@/testing';
import { NavigationServices } from '@/utils/NavigationServices';

import { AuthStackProvider } from './AuthStackContext';
import { useEndSignIn } from './useEndSignIn';

const Stack = createNativeStackNavigator();
const callbackResult = jest.fn();

/**
 * The 350 ms given here is the delay that the first test waits for before it expects the callback.
 */
function SignIn() {
  const endSignIn = useEndSignIn(350);
  return (
    <TextLink onPress={() => endSignIn(LoginSuccessAction({ token: 'new' }, 'username/password'))}>Sign in</TextLink>
  );
}

/**
 * The nested navigator is needed because the hook closes screens through the parent of its own
 * navigation.
 */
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
  // A covered screen is hidden from normal queries, so hidden elements are included. Without a
  // wait, the routes can be checked before the callback is due.
  await press(screen.getByText('Sign in', { includeHiddenElements: true }), { waitMs: 0 });
  expect(routeNames()).toEqual(left);
  expect(callbackResult).not.toHaveBeenCalled();
  await wait(350);
  expect(callbackResult.mock.calls).toEqual([[]]);
});

test('a sign-in that lies below another one closes with it', async () => {
  await renderScreen(<SignInScreens />, { name: 'InAppAuthStack' });
  await coverScreen();
  act(() => NavigationServices.navigate('InAppAuthStack', {}));
  expect(routeNames()).toEqual(['MainTabbar', 'InAppAuthStack', 'Cover', 'InAppAuthStack']);
  // Both sign-ins contain this text. The last match belongs to the upper one.
  await press(screen.getAllByText('Sign in', { includeHiddenElements: true }).at(-1)!);
  expect(routeNames()).toEqual(['MainTabbar', 'Cover']);
});

test('whoever would lose unsent messages is asked before another account takes over', async () => {
  const guest = { id: 7, accountType: 'GUEST' } as UserProfile;
  const message = { guid: 'a', message: 'Còn không?' } as SendQueueItem;
  await renderScreen(<SignInScreens />, { name: 'InAppAuthStack' });
  dispatch(ProfileSuccessAction(guest), CacheInfoAction({ name: 'Ghế' }), PushMessageToQueueAction(message));
  await press('Sign in');
  expect(lastAlert()![1]).toMatch(/Sẽ bị xoá khỏi máy này: tin nhắn chưa gửi\.$/);
  // Until the guest agrees, the sign-in stays open and his message stays queued.
  expect([routeNames(), getState().Socket.queuev2]).toMatchObject([['MainTabbar', 'InAppAuthStack'], [message]]);

  await pressAlertButton('Có');
  expect([routeNames(), getState().Socket.queuev2]).toEqual([['MainTabbar'], []]);
  // The post draft survives, which is why the question mentions only the messages.
  expect(hasPostDraft()).toBe(true);
});
