import { render, screen } from '@testing-library/react-native';

import { ApiError } from '@/models/ApiError';
import { SignOutFailureAction } from '@/state/MyProfile/actions';
import { dispatch, getState, press, Providers, setState } from '@/testing';

import { SessionExpired } from './SessionExpired';

test('leaving an expired session shows a spinner, then the error if sign-out fails, and is forgotten on closing', async () => {
  setState({ AuthPersistent: { session: { token: 'expired' } } });
  const { unmount } = render(<SessionExpired />, { wrapper: Providers });

  for (const name of ['Xoá và bắt đầu lại', 'Tải lại']) {
    await press(screen.getByText(name));
    expect(getState().MyProfile.signoutStatus).toBe('REQUEST');
    expect(screen.queryByRole('button')).toBeNull();
    dispatch(SignOutFailureAction(new ApiError(601, 'Lỗi internet')));
    expect(screen.getByText('Mất kết nối!')).toBeOnTheScreen();
  }
  expect(getState().AuthPersistent.endingToken).toBe('expired');
  unmount();
  expect(getState().AuthPersistent.endingToken).toBeUndefined();
});
