/*
 * Checks one known distance, then derives the other units from it by their conversion factors.
 */
import { distanceBeetween } from './distance';

test('distances between Hồ Chí Minh and Hà Nội in each unit', () => {
  const distance = (unit?: 'M' | 'K' | 'N') => distanceBeetween(10.7769, 106.7009, 21.0278, 105.8342, unit);
  // A precision of -1 accepts a difference of less than 5 km.
  expect(distance('K')).toBeCloseTo(1144, -1);
  expect(distance()).toBeCloseTo(distance('K') / 1.609344);
  expect(distance('N')).toBeCloseTo(distance() * 0.8684);
  expect(distanceBeetween(10, 106, 10, 106)).toBe(0);
});
