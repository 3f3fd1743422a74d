/*
 * Checks that `SwitchView` reports a press without changing its own state, and that it colours the
 * active side.
 */
import { render, screen } from '@testing-library/react-native';

import { press } from '@/testing';

import { SwitchView } from './SwitchView';

test('is controlled, and calls onPress once with the current value', async () => {
  const onPress = jest.fn();
  render(<SwitchView isTurnOn leftText="Danh sách" onPress={onPress} rightText="Bản đồ" />);

  const control = screen.getByRole('switch', { checked: true });
  await press([control, control], { waitMs: 400 });
  // Comparing all calls covers both count and argument: one call for two taps, with the current
  // true, not the next value.
  expect(onPress.mock.calls).toEqual([[true]]);
  expect(screen.getByRole('switch', { checked: true })).toBeOnTheScreen();
  // When on, the right text is highlighted and the left one is white.
  expect(screen.getByText('Bản đồ')).toHaveStyle({ color: '#FFDD30' });
  expect(screen.getByText('Danh sách')).toHaveStyle({ color: 'white' });
});
