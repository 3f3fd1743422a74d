import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { ApiError } from '@/models/ApiError';
import { ProfileFailureAction, SignOutFailureAction } from '@/state/MyProfile/actions';
import { store } from '@/state/store';

import { Blank } from './Blank';

jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 0, bottom: 0 }) }));

test('who starts over sees that something happens, and what keeps him from it', async () => {
  render(
    <Provider store={store}>
      <Blank />
    </Provider>,
  );
  await act(async () => void store.dispatch(ProfileFailureAction(new ApiError(401, 'No session'))));

  for (const name of ['Bắt đầu lại', 'Tải lại']) {
    fireEvent.press(screen.getByText(name));
    await act(() => new Promise(resolve => setTimeout(resolve, 50)));
    expect(store.getState().MyProfile.signoutStatus).toBe('REQUEST');
    expect(screen.queryByRole('button')).toBeNull();
    await act(async () => void store.dispatch(SignOutFailureAction(new ApiError(601, 'Lỗi internet'))));
    expect(screen.getByText('Mất kết nối!')).toBeOnTheScreen();
  }
});
