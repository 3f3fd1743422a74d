/*
 * Runs the expired-session view against a fake backend and checks where a failed sign-out is
 * reported: in the view while it is mounted, and as a toast once it is gone.
 */
import { render, screen } from '@testing-library/react-native';

import { ApiError } from '@/models/ApiError';
import { signOutApi } from '@/services/signIn/signInApis';
import { backend, getState, press, Providers, setState, startWatchers, toasts } from '@/testing';

import { SessionExpired } from './SessionExpired';

test('leaving an expired session shows a spinner, then the error if sign-out fails, also after closing', async () => {
  startWatchers();
  setState({ AuthPersistent: { session: { token: 'expired' } } });
  const { unmount } = render(<SessionExpired />, { wrapper: Providers });
  // Answers the latest sign-out call, so it must run after the press that sends one.
  const fail = () => backend.lastCall(signOutApi).reply(new ApiError(601, 'Lỗi internet'));

  await press(screen.getByText('Xoá và bắt đầu lại'));
  expect(getState().MyProfile.signoutStatus).toBe('REQUEST');
  expect(screen.queryByRole('button')).toBeNull();
  await fail();
  expect(screen.getByText('Mất kết nối!')).toBeOnTheScreen();
  // The view already shows this error, so no toast may repeat it.
  expect(toasts()).toEqual([]);

  await press(screen.getByText('Tải lại'));
  unmount();
  await fail();
  expect(toasts()).toEqual(['Đăng xuất: Lỗi internet']);
  expect(getState().AuthPersistent.endingToken).toBeUndefined();
});
