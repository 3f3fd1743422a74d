/*
 * Checks how many screens the title bar's back arrow closes, with and without a preview on the
 * current thread.
 */
import { press, renderScreen, routeNames } from '@/testing';

import { ThreadTitleBar } from './ThreadTitleBar';

test.each([
  ['a thread that was opened from a chat', undefined, ['MainTabbar', 'Chat', 'ThreadDetail']],
  ['the next thread, and the one before it', { id: 8 }, ['MainTabbar', 'Chat']],
])('the back arrow closes %s', async (_, previewInfo, left) => {
  // The tested screen lies on top of these three, making four routes.
  await renderScreen(<ThreadTitleBar />, {
    name: 'ThreadDetail',
    params: { id: 8, previewInfo },
    below: ['MainTabbar', 'Chat', 'ThreadDetail'],
  });
  await press('Quay lại');
  expect(routeNames()).toEqual(left);
});
