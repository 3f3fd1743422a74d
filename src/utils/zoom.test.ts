/*
 * Checks that zooming in and back around one point restores the fitted state, and that scales stay
 * within 1 to 5.
 */
import { FITTED, zoomAround } from './zoom';

test('zooms around the focal point and clamps the scale', () => {
  const enlarged = zoomAround(FITTED, 2, 100, -50);
  expect(enlarged).toEqual({ scale: 2, x: -100, y: 50 });
  expect(zoomAround(enlarged, 1, 100, -50)).toEqual(FITTED);
  expect(zoomAround(FITTED, 50).scale).toBe(5);
  expect(zoomAround(enlarged, 0.2).scale).toBe(1);
});
