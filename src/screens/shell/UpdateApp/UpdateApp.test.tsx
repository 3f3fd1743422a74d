import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { ProfileSuccessAction } from '@/state/MyProfile/actions';
import { store } from '@/state/store';
import { logEvent } from '@/utils/analytics';
import { openStore } from '@/utils/functional/outside';

import { UpdateApp, type UpdateAppParams } from './UpdateApp';

jest.mock('@/utils/analytics');
jest.mock('@/utils/functional/outside');

const Stack = createNativeStackNavigator();

const show = (params?: UpdateAppParams) => {
  render(
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="UpdateApp" component={UpdateApp} initialParams={params} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  act(() => jest.advanceTimersByTime(1000));
};

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a forced update has no way past it, and reports a store that does not open', async () => {
  jest.mocked<() => Promise<unknown>>(openStore).mockResolvedValueOnce(true).mockResolvedValueOnce(false);
  show({ force: true });
  expect(screen.getByText(/để có trải nghiệm tốt hơn bạn nhé!$/)).toBeOnTheScreen();
  expect(screen.getAllByRole('button')).toHaveLength(1);

  const update = async () => {
    fireEvent.press(screen.getByRole('button', { name: 'Cập nhật' }));
    await act(() => jest.advanceTimersByTimeAsync(1000));
  };
  await update();
  expect(logEvent).not.toHaveBeenCalled();
  await update();
  expect(logEvent).toHaveBeenCalledWith({
    name: 'update_app_open_store_error',
    params: { platform: 'ios', type: 'force' },
  });
});

test('a suggestion can be closed, and calls the user by name', () => {
  store.dispatch(ProfileSuccessAction({ ...store.getState().MyProfile.userProfile, username: 'lan.q3' }));
  show();
  expect(screen.getByText(/để có trải nghiệm tốt hơn lan\.q3 ơi!$/)).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: 'Đóng' })).toBeOnTheScreen();
});
