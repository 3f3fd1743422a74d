import { render, screen } from '@testing-library/react-native';

import { Text } from '@/components/text/Text';

import { EmptyList } from './EmptyList';

test('an own text or view takes the place of the usual one; a button comes with an action', () => {
  const { rerender } = render(<EmptyList />);
  expect(screen.getByText('Danh sách rỗng')).toBeOnTheScreen();
  expect(screen.queryByRole('button')).toBeNull();

  rerender(<EmptyList title="" message={<Text>Hãy là người trả giá đầu tiên nào.</Text>} onPress={() => undefined} />);
  expect(screen.queryByText('Danh sách rỗng')).toBeNull();
  expect(screen.getByText('Hãy là người trả giá đầu tiên nào.')).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: 'Tải lại' })).toBeOnTheScreen();
});
