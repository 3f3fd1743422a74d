/*
 * Checks the empty state's defaults, then rerenders the same view to check that custom content
 * replaces them and that a handler brings up the button.
 */
import { render, screen } from '@testing-library/react-native';

import { Text } from '@/components/text/Text';

import { EmptyList } from './EmptyList';

test('accepts a custom title or message, and shows a button only with onPress', () => {
  const { rerender } = render(<EmptyList />);
  expect(screen.getByText('Danh sách rỗng')).toBeOnTheScreen();
  expect(screen.queryByRole('button')).toBeNull();

  // An empty title is still a string, so the default, which is for undefined, must not return.
  rerender(<EmptyList title="" message={<Text>Hãy là người trả giá đầu tiên nào.</Text>} onPress={() => undefined} />);
  expect(screen.queryByText('Danh sách rỗng')).toBeNull();
  expect(screen.getByText('Hãy là người trả giá đầu tiên nào.')).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: 'Tải lại' })).toBeOnTheScreen();
});
