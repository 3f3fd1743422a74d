/*
 * Checks `Select` first as an invalid empty field and then as a valid filled one, ending with a
 * double tap.
 */
import { render, screen } from '@testing-library/react-native';

import { press } from '@/testing';

import { Select } from './Select';

test('shows the title, value and error, and opens its picker once on a double tap', async () => {
  const onPress = jest.fn();
  const message = 'Vui lòng chọn loại mặt hàng';
  const field = { title: 'Loại mặt hàng', isRequire: true, inValidMessage: message, onPress };

  const { rerender } = render(<Select {...field} isValid={false} />);
  // While empty, the star is part of the title's text, so the accessible name ends in it.
  expect(screen.getByRole('button', { name: 'Loại mặt hàng*' })).toBeOnTheScreen();
  expect(screen.getByRole('alert')).toHaveTextContent(message);

  rerender(<Select {...field} isValid display="Giày dép" />);
  expect(screen.queryByText(message)).toBeNull();
  const button = screen.getByRole('button', { name: /Giày dép/ });
  // Both taps hit the same button, and the single expected call shows that the second is dropped.
  await press([button, button], { waitMs: 400 });
  expect(onPress).toHaveBeenCalledTimes(1);
});
