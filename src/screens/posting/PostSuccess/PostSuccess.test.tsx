/*
 * Renders the success screen above the tabs and the post form, then checks which routes remain
 * after the rating delay, the back button or a new post.
 */
import { paramsOf, press, pressBackButton, renderScreen, routeNames, wait } from '@/testing';

import { PostSuccess } from './PostSuccess';

jest.mock('@/platform/permissions/permissions', () => ({
  checkPermission: async () => 'granted',
  requestPermission: async () => 'granted',
}));

const show = (postedCounter = 2, ratingStatus?: true) =>
  renderScreen(<PostSuccess />, {
    name: 'PostSuccess',
    below: ['MainTabbar', 'PostDescription'],
    state: { RateApp: { postedCounter, ratingStatus } },
  });

// Only the first row, a counter of 6 with the status set, expects the rating screen on top.
test.each([
  [6, true, 'OnboardReviewApp'],
  [4, true, 'PostSuccess'],
  [3, undefined, 'PostSuccess'],
] as const)('with the counter at %i and the rating status %s, %s is on top', async (counter, status, top) => {
  await show(counter, status);
  // As long as the screen's own rating delay; a shorter wait would read the routes before the
  // prompt.
  await wait(150);
  expect(routeNames().at(-1)).toBe(top);
});

test('the back button returns to the tabs', async () => {
  await show();
  await pressBackButton();
  expect(routeNames()).toEqual(['MainTabbar']);
});

test('another post starts from the tabs', async () => {
  await show();
  await press('Đăng mặt hàng khác');
  expect(routeNames()).toEqual(['MainTabbar', 'TakePhotos']);
  // The new post starts without photos from the previous one.
  expect(paramsOf('TakePhotos').imagesInit).toEqual([]);
});
