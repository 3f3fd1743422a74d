/*
 * Runs the two profile checks that need something outside the phone: an operator who rejects
 * identity documents and a mail whose link confirms an address. The app sits in a frame on the
 * root page, while the operator's panel and the mail are on the page around it. So the tests act
 * on the app through phone and on its surroundings through page, and expect the app to follow
 * without a reload.
 */
import type { FrameLocator, Page } from '@playwright/test';

import { button, callsTo, expect, signInPhone, test, text } from './phone';

// Granted in advance, so no permission prompt interrupts the photo steps.
test.use({ permissions: ['camera', 'geolocation', 'notifications'] });

const SUBMIT = '/private/profile/verify-id-2';

const openProfile = async (page: Page): Promise<FrameLocator> => {
  await page.goto('/');
  const phone = page.frameLocator('#phone');
  await phone.getByRole('tab', { name: 'Cá nhân' }).click();
  return phone;
};

test('an identity document is photographed, rejected by the operator and explained to its owner', async ({
  page,
  backend,
}) => {
  test.slow(true, 'Three photos.');
  const person = backend.db.people.find(({ phoneNumber }) => phoneNumber)!;
  await signInPhone(page, backend, { person });
  const phone = await openProfile(page);
  await button(phone, 'Giấy tờ tuỳ thân').click();
  await button(phone, 'Tiếp tục').click();
  await button(phone, 'Bắt đầu xác minh').click();

  // Each pair holds the title expected before a photo and the text that follows it. Waiting for
  // the second keeps the next round from pressing the shutter while the old step is still on
  // screen.
  for (const [title, next] of [
    ['Bước 1 - Chụp mặt trước CMND/CCCD.', 'Bước 2 - Chụp mặt sau CMND/CCCD.'],
    ['Bước 2 - Chụp mặt sau CMND/CCCD.', /^Sắp xong rồi!/],
  ] as const) {
    await expect(text(phone, title)).toBeVisible();
    await button(phone, 'Chụp ảnh').click();
    // A press within half a second of the last would count as a double tap.
    await button(phone, 'Trông ổn rồi').click({ delay: 500 });
    await expect(text(phone, next)).toBeVisible();
  }
  await text(phone, 'Tiếp tục').click({ delay: 500 });
  await button(phone, 'Chụp ảnh').click();
  await button(phone, 'Trông ổn rồi').click({ delay: 500 });
  await expect(text(phone, 'Đang trong quá trình xác minh.')).toBeVisible();

  const [submission] = callsTo(backend, SUBMIT);
  const { documentIdFront, documentIdBack, selfie } = submission!.body as Record<string, string>;
  // Three distinct values show that no photo was sent twice in place of another.
  expect(new Set([documentIdFront, documentIdBack, selfie]).size).toBe(3);
  await text(phone, 'Đóng').click();
  await expect(button(phone, 'Đang xác minh giấy tờ')).toBeVisible();
  // Spreading localStorage copies its entries into a plain object for JSON. None of the submitted
  // values, inline JPEG data or ImageUri keys may be left there after the submission.
  const stored = await page.evaluate(() => JSON.stringify({ ...localStorage }));
  expect(stored).not.toMatch(new RegExp(`${documentIdFront}|${documentIdBack}|${selfie}|data:image/jpeg|ImageUri`));

  await page.getByRole('region', { name: 'Identity documents' }).getByRole('button', { name: 'Reject' }).click();
  await expect(text(phone, /^Ảnh giấy tờ bị mờ.*Bạn có muốn xác minh lại\?$/)).toBeVisible();
  await button(phone, 'Xác minh lại').click();
  await expect(text(phone, 'Xác minh giấy tờ tuỳ thân của bạn.')).toBeVisible();
});

test("an e-mail address is verified by the mail's link", async ({ page, context, backend }) => {
  const person = backend.db.people.find(({ phoneNumber }) => phoneNumber)!;
  // Removed before signing in, so that the profile asks for an address.
  person.email = undefined;
  await signInPhone(page, backend, { person });
  const phone = await openProfile(page);
  await button(phone, 'Thư điện tử').click();
  await phone.getByRole('textbox', { name: 'Nhập email để xác thực' }).fill('lan@morvani.test');
  await button(phone, 'Tiếp theo').click();
  await expect(text(phone, 'Gửi lại')).toBeVisible();

  // Registered before the click, because the new page could appear before a later wait began.
  const opened = context.waitForEvent('page');
  await page.getByRole('link', { name: /verify-email/ }).click();
  await expect((await opened).getByText('Thư điện tử của bạn đã được xác minh.')).toBeVisible();
  await button(phone, 'Xong').click();
  await expect(button(phone, 'Thư điện tử, đã xác minh')).toBeDisabled();
});
