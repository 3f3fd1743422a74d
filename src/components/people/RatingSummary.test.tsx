import { render, screen } from '@testing-library/react-native';

import { RatingSummary } from './RatingSummary';

test.each([
  [4.96, '12', '5.0 (12)'],
  [undefined, 3, '(3)'],
  [4, undefined, '4.0 ()'],
  [0, 0, 'Chưa có đánh giá'],
  [undefined, '0', 'Chưa có đánh giá'],
])('a rating of %s by %s people reads "%s"', (rating, numberOfRating, text) => {
  render(<RatingSummary rating={rating} numberOfRating={numberOfRating} />);
  expect(screen.getByText(text)).toBeOnTheScreen();
});
