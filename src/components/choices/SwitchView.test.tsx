import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { SwitchView } from './SwitchView';

test('a press tells the side that is shown, once, and leaves the change to the owner', () => {
  jest.useFakeTimers();
  const onPress = jest.fn();
  render(<SwitchView isTurnOn leftText="Danh sách" onPress={onPress} rightText="Bản đồ" />);

  const control = screen.getByRole('switch', { checked: true });
  fireEvent.press(control);
  fireEvent.press(control);
  act(() => jest.advanceTimersByTime(400));
  expect(onPress.mock.calls).toEqual([[true]]);
  expect(screen.getByRole('switch', { checked: true })).toBeOnTheScreen();
  expect(screen.getByText('Bản đồ')).toHaveStyle({ color: '#FFDD30' });
  expect(screen.getByText('Danh sách')).toHaveStyle({ color: 'white' });
  jest.useRealTimers();
});
