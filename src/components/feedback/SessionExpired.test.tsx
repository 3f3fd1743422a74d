import { render, screen } from '@testing-library/react-native';

import { ApiError } from '@/models/ApiError';
import { SignOutFailureAction } from '@/state/MyProfile/actions';
import { dispatch, getState, press, Providers } from '@/testing';

import { SessionExpired } from './SessionExpired';

test('leaving an expired session shows a spinner, then the error if sign-out fails', async () => {
  render(<SessionExpired />, { wrapper: Providers });

  for (const name of ['Xoá và bắt đầu lại', 'Tải lại']) {
    await press(screen.getByText(name));
    expect(getState().MyProfile.signoutStatus).toBe('REQUEST');
    expect(screen.queryByRole('button')).toBeNull();
    dispatch(SignOutFailureAction(new ApiError(601, 'Lỗi internet')));
    expect(screen.getByText('Mất kết nối!')).toBeOnTheScreen();
  }
});
