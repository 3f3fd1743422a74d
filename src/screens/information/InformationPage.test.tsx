import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import type { WebPageProps } from '@/platform/webPage/types';

import { Terms } from './Terms';

const mockShow = jest.fn<null, [WebPageProps]>(() => null);
jest.mock('@/platform/webPage/WebPage', () => ({ WebPage: (props: WebPageProps) => mockShow(props) }));

const Stack = createNativeStackNavigator();

test('hides the page until its first load has ended, and the arrow closes the screen', () => {
  jest.useFakeTimers();
  const state = { index: 1, routes: [{ name: 'Before' }, { name: 'Terms' }] };
  render(
    <NavigationContainer initialState={state}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="Before">{() => null}</Stack.Screen>
        <Stack.Screen name="Terms" component={Terms} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const { address, onLoadEnd } = mockShow.mock.calls[0]![0];
  expect(address).toBe('http://backend.test/pages/terms');
  expect(screen.getByLabelText('Đang tải')).toBeOnTheScreen();

  act(onLoadEnd);
  expect(screen.queryByLabelText('Đang tải')).toBeNull();

  fireEvent.press(screen.getByRole('button', { name: 'Quay lại' }));
  act(() => jest.advanceTimersByTime(1000));
  expect(screen.queryByText('Điều khoản và điều kiện')).toBeNull();
  jest.useRealTimers();
});
