import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { Text } from '@/components/text/Text';

import { TouchableDebounce, type TouchableDebounceProps } from './TouchableDebounce';

const control = (props: TouchableDebounceProps) => (
  <TouchableDebounce {...props}>
    <Text>Gửi</Text>
  </TouchableDebounce>
);

const press = () => fireEvent.press(screen.getByRole('button'));
const wait = (time: number) => act(() => jest.advanceTimersByTime(time));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a double tap acts once, also when the screen is drawn again in between', () => {
  const onPress = jest.fn();
  const { rerender } = render(control({ onPress }));

  press();
  press();
  wait(100);
  expect(onPress).toHaveBeenCalledTimes(1);

  const later = jest.fn();
  rerender(control({ onPress: later }));
  press();
  wait(100);
  expect(later).not.toHaveBeenCalled();

  wait(400);
  press();
  wait(100);
  expect(later).toHaveBeenCalledTimes(1);
});

test('the control opens again after an action that failed', () => {
  const onPress = jest.fn(() => {
    throw new Error('Hỏng');
  });
  render(control({ onPress, interval: 1000 }));

  press();
  expect(() => wait(100)).toThrow('Hỏng');
  press();
  wait(800);
  expect(onPress).toHaveBeenCalledTimes(1);

  wait(200);
  press();
  expect(() => wait(100)).toThrow('Hỏng');
  expect(onPress).toHaveBeenCalledTimes(2);
});

test('without the lock each press acts at once; while loading none does', () => {
  const onPress = jest.fn();
  const { rerender } = render(control({ onPress, noDebounce: true }));
  press();
  press();
  expect(onPress).toHaveBeenCalledTimes(2);

  rerender(control({ onPress, noDebounce: true, loading: true }));
  press();
  expect(onPress).toHaveBeenCalledTimes(2);
  expect(screen.queryByText('Gửi')).toBeNull();
});
