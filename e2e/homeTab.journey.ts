/*
 * Covers what surrounds the home feed: the introduction for newcomers, the collapsing header, the
 * badges and posting as a guest. Some tests change the backend's records directly, and such a
 * change must come before the step that makes the app read it. Scroll checks measure the tab bar's
 * distance from the top, and steps that an animation or a press lock may swallow are repeated
 * until they take effect.
 */
import type { Locator, Page } from '@playwright/test';

import { addItems, button, expect, signInPhone, test } from './phone';

const tab = (page: Page, name: string) => page.getByRole('tab', { name });
const topOf = async (locator: Locator) => (await locator.boundingBox())!.y;

/** Scrolls the list that contains `locator` and returns its previous offset. */
const scrollTo = (locator: Locator, top: number) =>
  locator.evaluate((element, y) => {
    let list = element;
    // Climbs to the nearest element that scrolls, starting with the given one. It throws when
    // there is none, because parentElement ends as null.
    while (getComputedStyle(list).overflowY !== 'auto') {
      list = list.parentElement!;
    }
    // Read before the write, so the caller learns where the list stood.
    const before = list.scrollTop;
    list.scrollTop = y;
    return before;
  }, top);

test('a newcomer is invited to post, browses instead and sees the tour once', async ({ page, backend }) => {
  test.slow(true, 'The app starts three times.');
  await signInPhone(page, backend, { isNewcomer: true });
  await page.goto('/phone/');
  await expect(page.getByText('Ai cũng có đồ để bán')).toBeVisible();
  await expect(button(page, 'Tìm kiếm')).toBeHidden();
  await expect(tab(page, 'Khám phá')).toBeHidden();

  await button(page, 'Mặt hàng yêu thích').click();
  await button(page, 'Tìm mặt hàng').click();
  await button(page, 'Xem mặt hàng').click();

  const tour = page.getByRole('dialog');
  await expect(tour).toContainText('1/4');
  // An interrupted tour restarts.
  await page.reload();
  // The loop covers the steps that have a next button; the fourth closes the tour with a different
  // one. It starts from 1/4 again because of the reload.
  for (const step of [1, 2, 3]) {
    await expect(tour).toContainText(`${step}/4`);
    // A button ignores a second press within 500 ms.
    await expect(async () => {
      await button(page, 'Tiếp theo').click();
      // The two seconds give a slow transition time to finish. If the press was ignored, this
      // check fails and toPass presses again.
      await expect(tour).not.toContainText(`${step}/4`, { timeout: 2000 });
    }).toPass();
  }
  await expect(tour).toContainText('Bấm để đăng bán');
  await expect(async () => {
    await button(page, 'Đã hiểu').click();
    await expect(tour).toBeHidden({ timeout: 2000 });
  }).toPass();
  await expect(button(page, 'Tìm kiếm')).toBeVisible();

  await page.reload();
  // This button appears later than a tour would, so the next check is meaningful.
  await button(page, 'Đăng bán').click({ trial: true });
  await expect(tour).toBeHidden();
});

test('the header collapses on scroll, and each page keeps its scroll position', async ({ page, backend }) => {
  addItems(backend, 24);
  await signInPhone(page, backend);
  await page.goto('/phone/');
  // Scroll anchoring would shift the list when a banner loads above.
  await page.addStyleTag({ content: '* { overflow-anchor: none }' });
  const item = page.getByText(/^#1 /);
  const tabs = tab(page, 'Khám phá');
  const expectTabsAt = (top: number) => expect.poll(() => topOf(tabs)).toBe(top);

  // The header follows the distance scrolled, not the position, and stays between 0 and 56. From
  // 56, scrolling down 30 gives 26, a further 400 stops at 0, going back 20 gives 20, and 90 down
  // returns to 0.
  for (const [offset, top] of [
    [30, 26],
    [430, 0],
    [410, 20],
    [500, 0],
  ] as const) {
    await scrollTo(item, offset);
    await expectTabsAt(top);
  }

  // Switching pages reveals the header, because the other page may be too short to scroll it back.
  await tab(page, 'Từ hàng xóm').click();
  await expectTabsAt(56);
  await expect(item).toBeHidden();
  await tabs.click();
  // The offset returned is the one from before this call, so 500 shows that the page kept its
  // place while the other was open.
  expect(await scrollTo(item, 500)).toBe(500);
  // Right after a switch the header is still animating back and ignores scrolling.
  await expect(async () => {
    await scrollTo(item, 500);
    await expectTabsAt(56);
    // Ten pixels down from a fully shown header leaves 56 - 10 = 46. A retry first scrolls back to
    // 500, which restores 56.
    await scrollTo(item, 510);
    await expect.poll(() => topOf(tabs), { timeout: 1000 }).toBeCloseTo(46);
  }).toPass();
});

test('badges show unread counts until the user opens them', async ({ page, backend }) => {
  const [person] = backend.db.people;
  await signInPhone(page, backend, { person });
  await page.goto('/phone/');

  await button(page, 'Bạn có 3 tin mới').click();
  await expect(tab(page, 'Tin nhắn')).toHaveAttribute('aria-selected', 'true');
  // Leaves at most two likes, both by this person, before the return to the first tab, so the
  // badge has a known count.
  backend.db.likes = backend.db.likes.filter(({ personId }) => personId === person!.id).slice(0, 2);
  await tab(page, 'Mặt hàng').click();
  await expect(button(page, 'Mặt hàng yêu thích, 2')).toBeVisible();
  await expect(page.getByText('3 tin', { exact: true })).toBeHidden();

  await button(page, /^Thông báo, \d+$/).click();
  const unseen = () => backend.db.notifications.filter(({ personId, isSeen }) => personId === person!.id && !isSeen);
  await expect.poll(unseen).toEqual([]);
  // Other people's notifications must stay unseen, which shows that opening the list marked the
  // reader's own and not the whole table.
  expect(backend.db.notifications.some(({ isSeen }) => !isSeen)).toBe(true);
});

test('a guest can post without an account but needs a verified district', async ({ page, backend }) => {
  const guest = await signInPhone(page, backend, { isNewcomer: true });
  // The record from signInPhone is changed before the app loads, so the app starts with an
  // unverified district. The last check reads the same record.
  guest.districts[0]!.isVerified = false;
  await page.goto('/phone/');

  await button(page, 'Đăng bán').dblclick();
  await button(page, 'Đăng bán không cần tài khoản').click();
  await button(page, 'Đã biết').click();
  await button(page, 'Xác thực ngay').click();
  await expect(page.getByText('Xác thực thành công!')).toBeVisible();
  expect(guest.districts[0]!.isVerified).toBe(true);
});
