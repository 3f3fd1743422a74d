import { createNavigationContainerRef, NavigationContainer, type ParamListBase } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { ApiError } from '@/models/ApiError';
import type { AccountType, UserProfile } from '@/models/UserProfile';
import { alert } from '@/platform/alert/alert';
import { ProfileSuccessAction, SignOutFailureAction } from '@/state/MyProfile/actions';
import { store } from '@/state/store';

import { Profile } from './Profile';

jest.mock('@/platform/alert/alert');

const Stack = createNativeStackNavigator();
const container = createNavigationContainerRef<ParamListBase>();

let dispatched: string[];

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

async function open(accountType: AccountType) {
  store.dispatch(ProfileSuccessAction({ id: 7, fullname: 'Thu Hà', accountType } as UserProfile));
  const original = store.dispatch;
  jest.spyOn(store, 'dispatch').mockImplementation(((action: any) => {
    dispatched.push(action.type);
    return original(action);
  }) as never);
  render(
    <Provider store={store}>
      <NavigationContainer ref={container}>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="Profile" component={Profile} />
          <Stack.Screen name="Other">{() => null}</Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  await pass(0);
}

beforeEach(() => {
  jest.useFakeTimers();
  dispatched = [];
});
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

test('each look at the page asks for the profile, but quick changes of screen only once', async () => {
  await open('EMAIL');
  await pass(200);
  await act(async () => container.navigate('Other'));
  await act(async () => container.goBack());
  await pass(299);
  expect(dispatched).toEqual([]);
  await pass(1);
  expect(dispatched).toEqual(['@@profile/PROFILE_REQUEST']);

  await act(async () => container.navigate('Other'));
  await pass(1000);
  await act(async () => container.goBack());
  await pass(300);
  expect(dispatched).toHaveLength(2);
});

test('a guest may sign in, a member sign out', async () => {
  await open('GUEST');
  expect(screen.getByRole('button', { name: 'Đăng ký/Đăng nhập' })).toBeOnTheScreen();
  expect(screen.queryByText('Đăng xuất')).toBeNull();
  await act(async () => void store.dispatch(ProfileSuccessAction({ id: 8, accountType: 'EMAIL' } as UserProfile)));
  expect(screen.queryByText('Đăng ký/Đăng nhập')).toBeNull();
  expect(screen.getByText('Đăng xuất')).toBeOnTheScreen();
});

test('signing out waits for a yes, and a failure says why each time', async () => {
  await open('EMAIL');
  await pass(300);
  dispatched = [];

  for (const [error, message] of [
    [new ApiError(601, 'Lỗi internet, vui lòng kiểm tra kết nối'), 'Lỗi internet, vui lòng kiểm tra kết nối'],
    [new ApiError(500, 'Internal error'), 'Xảy ra lỗi khi đăng xuất. Vui lòng thử lại!'],
    [undefined, 'Xảy ra lỗi khi đăng xuất. Vui lòng thử lại!'],
  ] as const) {
    fireEvent.press(screen.getByText('Đăng xuất'));
    await pass(20);
    expect(dispatched).toEqual([]);
    const [title, question, buttons] = jest.mocked(alert).mock.lastCall!;
    expect([title, question, buttons.map(({ text }) => text)]).toEqual([
      'Xác nhận',
      'Bạn sẽ đăng xuất ứng dụng?',
      ['Không', 'Có'],
    ]);
    await act(async () => buttons[1]!.onPress!());
    expect(dispatched).toEqual(['@@invoice/RESET_INVOICE', '@@profile/SIGN_OUT_REQUEST']);

    await act(async () => void store.dispatch(SignOutFailureAction(error)));
    expect(screen.getByText(message)).toBeOnTheScreen();
    fireEvent.press(screen.getByRole('button', { name: 'Đóng' }));
    await pass(500);
    expect(screen.queryByText(message)).toBeNull();
    dispatched = [];
  }
});
