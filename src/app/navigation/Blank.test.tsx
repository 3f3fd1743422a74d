/*
 * Drives the placeholder's error view through the store: a failed profile request, a press, then a
 * failed sign-out.
 */
import { screen } from '@testing-library/react-native';

import { ApiError } from '@/models/ApiError';
import { ProfileFailureAction, SignOutFailureAction } from '@/state/MyProfile/actions';
import { dispatch, getState, press, renderScreen } from '@/testing';

import { Blank } from './Blank';

test('restarting an expired session shows a spinner, then the error if sign-out fails', async () => {
  await renderScreen(<Blank />);
  dispatch(ProfileFailureAction(new ApiError(401, 'No session')));

  // The first label belongs to the 401, the second to the 601 that the first pass leaves, so the
  // second press must request the sign-out again.
  for (const name of ['Bắt đầu lại', 'Tải lại']) {
    await press(screen.getByText(name));
    expect(getState().MyProfile.signoutStatus).toBe('REQUEST');
    expect(screen.queryByRole('button')).toBeNull();
    dispatch(SignOutFailureAction(new ApiError(601, 'Lỗi internet')));
    expect(screen.getByText('Mất kết nối!')).toBeOnTheScreen();
  }
});
