/*
 * Opens the app through links in different states: before sign-in, at launch, while running and on
 * top of a poster. A launch link is part of the page address from `launchAddress`, whereas a link
 * to a running phone goes through the form on the page around the `#phone` frame. Whether a link
 * was followed is judged by the screen or tab that shows, and for the invitation also by the
 * requests sent.
 */
import type { FrameLocator, Page } from '@playwright/test';

import { inviteCodeOf } from '../backend/features/invitations/routes';

import { button, callsTo, expect, launchAddress, signInPhone, test } from './phone';

const NEWS = 'morvani://app/gotoScreen?id=WhatNew';

/** The button that closes the linked screen. */
const closeNewsButton = (phone: Page | FrameLocator) => phone.getByRole('button', { name: 'Tiếp tục sử dụng' });
/**
 * `exact` keeps longer texts that contain these words from matching.
 */
const home = (phone: Page | FrameLocator) => phone.getByText('Mặt hàng', { exact: true });

test('a link received before sign-in opens after it, and a later one opens immediately', async ({ page }) => {
  await page.goto('/');
  const phone = page.frameLocator('#phone');
  const openLink = async (link: string) => {
    await page.getByLabel('Open a link on this phone').fill(link);
    await page.getByRole('button', { name: 'Open' }).click();
  };

  const begin = phone.getByRole('button', { name: 'Bắt đầu sử dụng' });
  await expect(begin).toBeVisible();
  // The app has no session yet, so it has to hold the link until the steps below are done. The
  // click on the closing button then proves that the screen opened.
  await openLink(NEWS);
  await begin.click();
  await phone.getByText('Vị trí hiện tại của bạn').click();
  await phone.getByRole('button', { name: 'Tiếp tục' }).click();
  await closeNewsButton(phone).click();
  await expect(home(phone)).toBeVisible();

  // The web form of the link leads to the same screen as the `morvani:` form.
  await openLink('https://link.morvani.example/gotoScreen?id=WhatNew');
  await closeNewsButton(phone).click();
  await expect(home(phone)).toBeVisible();
});

test("the launch link isn't opened again after a restart", async ({ page, backend }) => {
  await signInPhone(page, backend);
  await page.goto(launchAddress(NEWS));
  await expect(closeNewsButton(page)).toBeVisible();

  await page.reload();
  await expect(home(page)).toBeVisible();
  // A check for a hidden button passes at once, so this gives a repeated link time to open its
  // screen first.
  await page.waitForTimeout(1500);
  await expect(closeNewsButton(page)).toBeHidden();
});

test('a link opens a page of a tab that was never visited', async ({ page, backend }) => {
  await signInPhone(page, backend);
  // Each link is a new launch, so the tab in question hasn't been opened when the link arrives.
  for (const [screen, title] of [
    ['SellingConversations', 'Bạn bán'],
    ['DuskleafSharing', 'Tin tức'],
  ]) {
    await page.goto(launchAddress(`morvani://app/gotoScreen?id=${screen}`));
    await expect(page.getByRole('tab', { name: title, selected: true })).toBeVisible();
  }
});

test('an invitation link fills in the code, and a press sends it', async ({ page, backend }) => {
  await signInPhone(page, backend);
  const code = inviteCodeOf(backend.db.people[0]!);
  await page.goto(launchAddress(`morvani://app/inviteFriend?code=${code}`));
  await expect(page.getByPlaceholder('Vui lòng nhập mã mời bạn')).toHaveValue(code);
  // Opening the link just fills in the code; the request goes out with the press on the button.
  expect(callsTo(backend, '/private/profile/addFriend')).toEqual([]);
  await button(page, 'Xác nhận').click();
  await expect(home(page)).toBeVisible();
  expect(callsTo(backend, '/private/profile/addFriend')).toHaveLength(1);
});

test('a screen that a link opens covers a poster, which is there again afterwards', async ({ page, backend }) => {
  await signInPhone(page, backend);
  await page.goto('/');
  const phone = page.frameLocator('#phone');
  // Waits for the running app, so that the links below don't arrive during its start.
  await expect(home(phone)).toBeVisible();
  const openScreen = async (name: string) => {
    await page.getByLabel('Open a link on this phone').fill(`morvani://app/gotoScreen?id=${name}`);
    await page.getByRole('button', { name: 'Open' }).click();
  };

  await openScreen('BoostSell');
  const poster = phone.getByLabel('Hướng dẫn');
  await expect(poster).toBeVisible();
  await openScreen('WhatNew');
  await closeNewsButton(phone).click();
  // The poster was covered and not closed, so it shows again without its link being opened a
  // second time.
  await expect(poster).toBeVisible();
});
