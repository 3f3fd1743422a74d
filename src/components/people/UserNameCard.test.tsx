import { render, screen } from '@testing-library/react-native';
import { Image } from 'expo-image';
import { StyleSheet } from 'react-native';

import { press } from '@/testing';

import { StackUpAvatars } from './StackUpAvatars';
import { UserNameCard } from './UserNameCard';
import { UserRating } from './UserRating';

test('pressing the avatar or the name calls onIdPress', async () => {
  const onIdPress = jest.fn();
  render(<UserNameCard name="Thu Hà" subContent="3 giờ trước" onIdPress={onIdPress} />);

  for (const name of ['Ảnh đại diện', 'Thu Hà']) {
    await press(screen.getByRole('button', { name }), { waitMs: 0 });
  }
  await press(screen.getByText('3 giờ trước'), { waitMs: 100 });
  expect(onIdPress).toHaveBeenCalledTimes(2);
});

test('the size prop sets the font sizes', () => {
  render(<UserNameCard name="Thu Hà" subContent="Hôm qua" size="small" nameStyle={{ fontSize: 20, color: 'red' }} />);
  expect(screen.getByText('Thu Hà')).toHaveStyle({ color: 'red', fontSize: 10, lineHeight: 16 });
  expect(screen.getByText('Hôm qua')).toHaveStyle({ fontSize: 10 });
});

test.each([
  [4.96, 12, '4.9 (12)'],
  [4.1, 1, '4.1 (1)'],
  [5, 3, '5 (3)'],
  [4.9, 0, '--'],
  [4.9, undefined, '--'],
])('a rating of %p by %p people reads %p', (rating, numbersOfRate, text) => {
  render(<UserRating rating={rating} numbersOfRate={numbersOfRate} />);
  expect(screen.getByText(text)).toBeVisible();
});

test('stacked avatars overlap by half, four at most', () => {
  const { rerender } = render(<StackUpAvatars avatars={['1', '2', '3', '4', '5', '6']} onPress={jest.fn()} />);
  expect(screen.getByRole('button', { name: 'Thành viên' })).toHaveStyle({ height: 24, width: 60 });
  const faces = screen.UNSAFE_getAllByType(Image);
  expect(faces.map(face => StyleSheet.flatten(face.props.style).left)).toEqual([0, 12, 24, 36]);

  rerender(<StackUpAvatars avatars={[]} onPress={jest.fn()} />);
  expect(screen.toJSON()).toBeNull();
});
