/*
 * Takes a user from being satisfied to agreeing to rate, and checks that the website opens and the
 * backend records the rating.
 */
import { button, expect, launchAddress, signInPhone, test } from './phone';

test('a satisfied user agrees to rate the app', async ({ page, backend, context }) => {
  const me = await signInPhone(page, backend);
  // Set on the context, because the website opens in a new page that a route on `page` wouldn't
  // cover.
  await context.route('https://morvani.example/', route => route.fulfill({ body: 'Morvani' }));
  await page.goto(launchAddress('morvani://app/gotoScreen?id=OnboardReviewApp'));
  await button(page, 'Tôi hài lòng').click();
  await expect(page.getByText(/Sự hài lòng của bạn/)).toBeInViewport({ ratio: 1 });

  // Longer than the double-tap lock of the button in the same place.
  const [website] = await Promise.all([context.waitForEvent('page'), button(page, 'Đồng ý').click({ delay: 600 })]);
  await expect(website).toHaveURL('https://morvani.example/');
  await expect(page.getByText('Đánh giá ứng dụng Morvani', { exact: true })).toBeHidden();
  await expect.poll(() => me.ratedIn).toEqual({ GOOGLE_PLAY: true });
});
