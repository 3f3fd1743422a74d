import type { FrameLocator, Page } from '@playwright/test';

import { expect, signInPhone, test } from './phone';

const NEWS = 'morvani://app/gotoScreen?id=WhatNew';

/** What closes the screen that the link opens. */
const leaveNews = (phone: Page | FrameLocator) => phone.getByRole('button', { name: 'Tiếp tục sử dụng' });
const home = (phone: Page | FrameLocator) => phone.getByText('Mặt hàng', { exact: true });

test('a link that comes before the sign-in opens after it, and one that comes later opens at once', async ({
  page,
}) => {
  await page.goto('/');
  const phone = page.frameLocator('#phone');
  const openLink = async (link: string) => {
    await page.getByLabel('Open a link on this phone').fill(link);
    await page.getByRole('button', { name: 'Open' }).click();
  };

  const begin = phone.getByRole('button', { name: 'Bắt đầu sử dụng' });
  await expect(begin).toBeVisible();
  await openLink(NEWS);
  await begin.click();
  await phone.getByText('Vị trí hiện tại của bạn').click();
  await phone.getByRole('button', { name: 'Tiếp tục' }).click();
  await leaveNews(phone).click();
  await expect(home(phone)).toBeVisible();

  await openLink('https://link.morvani.example/gotoScreen?id=WhatNew');
  await leaveNews(phone).click();
  await expect(home(phone)).toBeVisible();
});

test('the link that opened the app is not followed again when the app starts anew', async ({ page, backend }) => {
  await signInPhone(page, backend);
  await page.goto(`/phone/?link=${encodeURIComponent(NEWS)}`);
  await expect(leaveNews(page)).toBeVisible();

  await page.reload();
  await expect(home(page)).toBeVisible();
  await page.waitForTimeout(1500);
  await expect(leaveNews(page)).toBeHidden();
});
