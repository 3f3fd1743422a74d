import { screen } from '@testing-library/react-native';

import { ApiError } from '@/models/ApiError';
import type { AccountType, UserProfile } from '@/models/UserProfile';
import { ProfileSuccessAction, SignOutFailureAction } from '@/state/MyProfile/actions';
import {
  alertButtons,
  clearDispatched,
  coverScreen,
  dispatch,
  dispatchedTypes,
  goBack,
  lastAlert,
  press,
  pressAlertButton,
  renderScreen,
  wait,
} from '@/testing';

import { Profile } from './Profile';

async function open(accountType: AccountType) {
  dispatch(ProfileSuccessAction({ id: 7, fullname: 'Thu Hà', accountType } as UserProfile));
  await renderScreen(<Profile />);
}

test('refreshes the profile on focus, debounced', async () => {
  await open('EMAIL');
  await wait(200);
  await coverScreen();
  await goBack();
  await wait(299);
  expect(dispatchedTypes()).toEqual([]);
  await wait(1);
  expect(dispatchedTypes()).toEqual(['@@profile/PROFILE_REQUEST']);

  await coverScreen();
  await wait(1000);
  await goBack();
  await wait(300);
  expect(dispatchedTypes()).toHaveLength(2);
});

test('offers sign-in to a guest and sign-out to a member', async () => {
  await open('GUEST');
  expect(screen.getByRole('button', { name: 'Đăng ký/Đăng nhập' })).toBeOnTheScreen();
  expect(screen.queryByText('Đăng xuất')).toBeNull();
  dispatch(ProfileSuccessAction({ id: 8, accountType: 'EMAIL' } as UserProfile));
  expect(screen.queryByText('Đăng ký/Đăng nhập')).toBeNull();
  expect(screen.getByText('Đăng xuất')).toBeOnTheScreen();
});

test('sign-out asks for confirmation, and shows the error after each failure', async () => {
  await open('EMAIL');
  await wait(300);
  clearDispatched();

  for (const [error, message] of [
    [new ApiError(601, 'Lỗi internet, vui lòng kiểm tra kết nối'), 'Lỗi internet, vui lòng kiểm tra kết nối'],
    [new ApiError(500, 'Internal error'), 'Xảy ra lỗi khi đăng xuất. Vui lòng thử lại!'],
    [undefined, 'Xảy ra lỗi khi đăng xuất. Vui lòng thử lại!'],
  ] as const) {
    await press(screen.getByText('Đăng xuất'), { waitMs: 20 });
    expect(dispatchedTypes()).toEqual([]);
    expect(lastAlert()).toEqual(['Xác nhận', 'Bạn sẽ đăng xuất ứng dụng?']);
    expect(alertButtons()).toEqual(['Không', 'Có']);
    await pressAlertButton('Có');
    expect(dispatchedTypes()).toEqual(['@@invoice/RESET_INVOICE', '@@profile/SIGN_OUT_REQUEST']);

    dispatch(SignOutFailureAction(error));
    expect(screen.getByText(message)).toBeOnTheScreen();
    await press('Đóng', { waitMs: 500 });
    expect(screen.queryByText(message)).toBeNull();
    clearDispatched();
  }
});
