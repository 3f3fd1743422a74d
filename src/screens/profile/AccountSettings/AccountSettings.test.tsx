import { screen } from '@testing-library/react-native';

import { ApiError } from '@/models/ApiError';
import type { AccountType, UserProfile } from '@/models/UserProfile';
import { ProfileSuccessAction, SignOutFailureAction } from '@/state/MyProfile/actions';
import { CacheInfoAction } from '@/state/postProduct/actions';
import { SetUnsentAction } from '@/state/Writes/actions';
import {
  alertButtons,
  clearDispatched,
  dispatch,
  dispatchedTypes,
  lastAlert,
  openedScreens,
  press,
  pressAlertButton,
  renderScreen,
} from '@/testing';

import { AccountSettings } from './AccountSettings';

async function open(accountType?: AccountType, id = 7) {
  dispatch(ProfileSuccessAction({ id, accountType } as UserProfile));
  await renderScreen(<AccountSettings />);
}

test('a guest has no sign-out, and no personal details before the profile has loaded', async () => {
  await open('GUEST', 0);
  expect(screen.queryByText('Đăng xuất')).toBeNull();
  await press('Thông tin cá nhân');
  expect(openedScreens()).toEqual([]);
  dispatch(ProfileSuccessAction({ id: 7, accountType: 'GUEST' } as UserProfile));
  await press('Thông tin cá nhân');
  expect(openedScreens()).toEqual([['EditProfile']]);
});

test('sign-out asks for confirmation, and shows the error after each failure', async () => {
  await open('EMAIL');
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

test('the question names what would be lost', async () => {
  dispatch(CacheInfoAction({ name: 'Ghế' }), SetUnsentAction({ form: 'comment', drafts: ['Còn không?'] }));
  await open('EMAIL');
  await press(screen.getByText('Đăng xuất'));
  expect(lastAlert()![1]).toBe(
    'Bạn sẽ đăng xuất ứng dụng?\nSẽ bị xoá khỏi máy này: bài đăng đang soạn, bình luận và nội dung khác chưa gửi.',
  );
});
