import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { BackHandler } from 'react-native';
import { Provider } from 'react-redux';

import type { AccountType } from '@/models/UserProfile';
import { onBackButton } from '@/platform/backButton/backButton';
import { ProfileSuccessAction } from '@/state/MyProfile/actions';
import { initState } from '@/state/MyProfile/reducer';
import { ResetStateAction } from '@/state/SignUp/actions';
import { store } from '@/state/store';
import { NavigationServices } from '@/utils/NavigationServices';
import { showToastEx } from '@/utils/showToastEx';

import { MorvaniUsersConverting } from './MorvaniUsersConverting';

jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 0, bottom: 0 }) }));
jest.mock('@/platform/backButton/backButton', () => ({ onBackButton: jest.fn(() => () => undefined) }));
jest.mock('@/utils/showToastEx');

const avatar = 'http://backend.test/pictures/md/lan.jpg';

function open(accountType: AccountType) {
  store.dispatch(ProfileSuccessAction({ ...initState.userProfile, id: 7, fullname: 'Lan', avatar, accountType }));
  render(
    <Provider store={store}>
      <MorvaniUsersConverting />
    </Provider>,
  );
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  store.dispatch(ResetStateAction());
});
afterEach(() => jest.useRealTimers());

test.each([
  ['PHONE', 'PhoneConvertingFlow', { context: 'phone_convert', defaultAvatar: avatar }, 'Tài khoản số điện thoại'],
  ['ZALO', 'SocialConvertingFlow', {}, 'Tài khoản Zalo'],
  ['SOMETHING_NEW' as AccountType, 'SocialConvertingFlow', {}, undefined],
] as const)('an account of the kind %s is converted by %s', (kind, flow, signUp, badge) => {
  const navigate = jest.spyOn(NavigationServices, 'navigate').mockImplementation();
  open(kind);
  expect(screen.queryByLabelText(/^Tài khoản (số|Zalo)/)?.props.accessibilityLabel).toBe(badge);

  fireEvent.press(screen.getByRole('button', { name: 'Chuyển đổi tài khoản' }));
  act(() => jest.advanceTimersByTime(50));
  expect(navigate.mock.calls).toEqual([[flow]]);
  expect(store.getState().SignUp).toMatchObject(signUp);
});

test('only a second press of the back button soon after the first closes the app', () => {
  const exit = jest.spyOn(BackHandler, 'exitApp').mockImplementation();
  open('ZALO');
  const press = jest.mocked(onBackButton).mock.calls[0]![0];

  press();
  jest.advanceTimersByTime(2500);
  press();
  expect(jest.mocked(showToastEx).mock.calls).toEqual(Array(2).fill(['Nhấn thêm lần nữa để thoát ứng dụng']));
  expect(exit).not.toHaveBeenCalled();

  jest.advanceTimersByTime(1500);
  press();
  expect(exit).toHaveBeenCalledTimes(1);
  expect(showToastEx).toHaveBeenCalledTimes(2);
});
