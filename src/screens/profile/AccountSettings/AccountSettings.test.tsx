/*
 * Tests the account settings screen through its texts, alerts and toasts together with the store:
 * what a guest can open, how sign-out is confirmed, and where a failure is reported. The profile
 * is put into the store before the screen is rendered, and the sign-out answer is released by
 * hand, so a test can act while the request is still running.
 */
import { screen } from '@testing-library/react-native';

import { ApiError } from '@/models/ApiError';
import type { AccountType, UserProfile } from '@/models/UserProfile';
import { signOutApi } from '@/services/signIn/signInApis';
import { ProfileSuccessAction } from '@/state/MyProfile/actions';
import { CacheInfoAction } from '@/state/postProduct/actions';
import { SetUnsentAction, WriteStartedAction } from '@/state/Writes/actions';
import {
  alertButtons,
  backend,
  clearDispatched,
  coverScreen,
  dispatch,
  dispatchedTypes,
  getState,
  goBack,
  lastAlert,
  openedScreens,
  press,
  pressAlertButton,
  renderScreen,
  setState,
  startWatchers,
  toasts,
} from '@/testing';

import { AccountSettings } from './AccountSettings';

async function open(accountType?: AccountType, id = 7) {
  dispatch(ProfileSuccessAction({ id, accountType } as UserProfile));
  await renderScreen(<AccountSettings />);
}

test('a guest has no sign-out, and no personal details before the profile has loaded', async () => {
  // With the id 0 the press opens nothing. Once a profile with id 7 arrives, the same mounted
  // screen lets it through.
  await open('GUEST', 0);
  expect(screen.queryByText('Đăng xuất')).toBeNull();
  await press('Thông tin cá nhân');
  expect(openedScreens()).toEqual([]);
  dispatch(ProfileSuccessAction({ id: 7, accountType: 'GUEST' } as UserProfile));
  await press('Thông tin cá nhân');
  expect(openedScreens()).toEqual([['EditProfile']]);
});

test('sign-out asks for confirmation, and shows the error after each failure', async () => {
  startWatchers();
  await open('EMAIL');
  // The message of error 601 is shown as it is, while that of error 500 gives way to a general
  // text.
  for (const [error, message] of [
    [new ApiError(601, 'Lỗi internet, vui lòng kiểm tra kết nối'), 'Lỗi internet, vui lòng kiểm tra kết nối'],
    [new ApiError(500, 'Internal error'), 'Xảy ra lỗi khi đăng xuất. Vui lòng thử lại!'],
  ] as const) {
    await press(screen.getByText('Đăng xuất'), { waitMs: 20 });
    // Nothing may be dispatched before the question has been answered.
    expect(dispatchedTypes()).toEqual([]);
    expect(lastAlert()).toEqual(['Xác nhận', 'Bạn sẽ đăng xuất ứng dụng?']);
    expect(alertButtons()).toEqual(['Không', 'Có']);
    await pressAlertButton('Có');
    expect(dispatchedTypes()).toEqual(
      expect.arrayContaining(['@@invoice/RESET_INVOICE', '@@profile/SIGN_OUT_REQUEST']),
    );

    await backend.lastCall(signOutApi).reply(error);
    expect(screen.getByText(message)).toBeOnTheScreen();
    await press('Đóng', { waitMs: 500 });
    expect(screen.queryByText(message)).toBeNull();
    // Without this the second pass would still see the actions of the first and fail its check for
    // an empty list.
    clearDispatched();
  }
  // The error was shown on the screen itself, so it must not be repeated as a toast.
  expect(toasts()).toEqual([]);
});

test('whoever leaves while he is signed out is told once of a failure, and stays signed in after a restart', async () => {
  startWatchers();
  setState({ AuthPersistent: { session: { token: 'mine' } } });
  await open('EMAIL');
  await press(screen.getByText('Đăng xuất'));
  await pressAlertButton('Có');
  // The token is marked as ending while the request runs. A failure has to remove that mark and
  // keep the session.
  expect(getState().AuthPersistent.endingToken).toBe('mine');
  // The covered screen can't show the error, so a toast does; coming back must not report it a
  // second time.
  await coverScreen();
  await backend.lastCall(signOutApi).reply(new ApiError(500, 'Máy chủ gặp sự cố'));
  expect(toasts()).toEqual(['Đăng xuất thất bại. Máy chủ gặp sự cố']);
  expect(getState().AuthPersistent).toMatchObject({ session: { token: 'mine' }, endingToken: undefined });

  await goBack();
  expect(screen.queryByText('Đã xảy ra lỗi')).toBeNull();
});

// An unsent comment and one still on its way must lead to the same warning.
test.each([
  ['could not be sent', SetUnsentAction({ form: 'comment', drafts: ['Còn không?'] })],
  ['is still being sent', WriteStartedAction({ writeId: 1, key: 'comment', draft: 'Còn không?' })],
])('the question names a post draft, and a comment that %s', async (_, action) => {
  dispatch(CacheInfoAction({ name: 'Ghế' }), action);
  await open('EMAIL');
  await press(screen.getByText('Đăng xuất'));
  // Index 1 is the alert's message; index 0 is its title.
  expect(lastAlert()![1]).toBe(
    'Bạn sẽ đăng xuất ứng dụng?\nSẽ bị xoá khỏi máy này: bài đăng đang soạn, bình luận và nội dung khác chưa gửi.',
  );
});
