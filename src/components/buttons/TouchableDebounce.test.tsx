import { render, screen } from '@testing-library/react-native';

import { Text } from '@/components/text/Text';
import { press, wait } from '@/testing';

import { TouchableDebounce, type TouchableDebounceProps } from './TouchableDebounce';

const control = (props: TouchableDebounceProps) => (
  <TouchableDebounce {...props}>
    <Text>Gửi</Text>
  </TouchableDebounce>
);

const button = () => screen.getByRole('button');

test('a double tap fires once, even with a re-render in between', async () => {
  const onPress = jest.fn();
  const { rerender } = render(control({ onPress }));

  await press([button(), button()], { waitMs: 100 });
  expect(onPress).toHaveBeenCalledTimes(1);

  const nextOnPress = jest.fn();
  rerender(control({ onPress: nextOnPress }));
  await press(button(), { waitMs: 100 });
  expect(nextOnPress).not.toHaveBeenCalled();

  await wait(400);
  await press(button(), { waitMs: 100 });
  expect(nextOnPress).toHaveBeenCalledTimes(1);
});

test('unlocks after a handler that throws', async () => {
  const onPress = jest.fn(() => {
    throw new Error('Hỏng');
  });
  render(control({ onPress, interval: 1000 }));

  await expect(press(button())).rejects.toThrow('Hỏng');
  await press(button(), { waitMs: 800 });
  expect(onPress).toHaveBeenCalledTimes(1);

  await wait(200);
  await expect(press(button())).rejects.toThrow('Hỏng');
  expect(onPress).toHaveBeenCalledTimes(2);
});

test('with noDebounce every press fires immediately, except while loading', async () => {
  const onPress = jest.fn();
  const { rerender } = render(control({ onPress, noDebounce: true }));
  await press([button(), button()], { waitMs: 0 });
  expect(onPress).toHaveBeenCalledTimes(2);

  rerender(control({ onPress, noDebounce: true, loading: true }));
  await press(button(), { waitMs: 0 });
  expect(onPress).toHaveBeenCalledTimes(2);
  expect(screen.queryByText('Gửi')).toBeNull();
});
