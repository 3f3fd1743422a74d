import { render, screen } from '@testing-library/react-native';

import { press } from '@/testing';

import { SwitchView } from './SwitchView';

test('a press tells the side that is shown, once, and leaves the change to the owner', async () => {
  const onPress = jest.fn();
  render(<SwitchView isTurnOn leftText="Danh sách" onPress={onPress} rightText="Bản đồ" />);

  const control = screen.getByRole('switch', { checked: true });
  await press([control, control], { waitMs: 400 });
  expect(onPress.mock.calls).toEqual([[true]]);
  expect(screen.getByRole('switch', { checked: true })).toBeOnTheScreen();
  expect(screen.getByText('Bản đồ')).toHaveStyle({ color: '#FFDD30' });
  expect(screen.getByText('Danh sách')).toHaveStyle({ color: 'white' });
});
