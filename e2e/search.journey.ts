/*
 * Follows a search from the keyword field to the results, and checks both the screen and the
 * requests that were sent. Expected items aren't written down: the tests pass a recorded request
 * body to the backend's own findItems and look for the name it yields. Faults hold back, refuse or
 * cut off single requests to test order, paging and recovery. Since requests are recorded as they
 * come in, the tests poll for the last one before they rely on it.
 */
import type { Page } from '@playwright/test';

import type { Backend } from '../backend/core/backend';
import { findItems } from '../backend/features/products/findItems';

import { addItems, button, callsTo, expect, signInPhone, test, text } from './phone';

test.describe.configure({ timeout: 60_000 });

const SEARCH = '/public/product/search';
const SUGGEST = '/public/product/getSearchSuggestion';

/**
 * The label goes on after this word, for example with a category name, so only its start is
 * matched.
 */
const field = (page: Page) => page.getByRole('textbox', { name: /^Tìm/ });
/**
 * Bodies come in the order of the calls: index 0 is the first search of the test and at(-1) the
 * latest.
 */
const searches = (backend: Backend) => callsTo(backend, SEARCH).map(({ body }) => body as Record<string, unknown>);

async function openSearch(page: Page, backend: Backend) {
  await signInPhone(page, backend);
  await page.goto('/phone/');
  await button(page, 'Tìm kiếm').click();
  await expect(field(page)).toBeFocused();
}

async function searchFor(page: Page, keyword: string) {
  await field(page).fill(keyword);
  await page.keyboard.press('Enter');
  // Matching only the start also accepts the longer label that the button has while a filter is
  // active.
  await expect(button(page, /^Lọc/)).toBeVisible();
}

test('a composed keyword leads through a suggestion to an item, and is remembered', async ({
  page,
  context,
  backend,
}) => {
  await openSearch(page, backend);
  await expect(text(page, 'Tìm kiếm nổi bật')).toBeVisible();
  await expect(text(page, 'Tìm kiếm gần đây')).toBeHidden();

  // Telex: each key rewrites the syllable that is being composed.
  const input = await context.newCDPSession(page);
  // Each step replaces the whole text being composed, with the caret at its end.
  const compose = (step: string) =>
    input.send('Input.imeSetComposition', { text: step, selectionStart: step.length, selectionEnd: step.length });
  await page.keyboard.type('xe ');
  // The field reads "xe d", "xe đ", "xe đa" and "xe đap" in turn. The suggestion for "xe đạp" must
  // appear already at this point, before the tone mark is typed.
  for (const step of ['d', 'đ', 'đa', 'đap']) {
    await compose(step);
  }
  await expect(button(page, /^xe đạp Trong/).first()).toBeVisible();
  await compose('đạp');
  // Commits the syllable. Until then it is only being composed.
  await input.send('Input.insertText', { text: 'đạp' });
  await expect(field(page)).toHaveValue('xe đạp');
  await expect.poll(() => callsTo(backend, SUGGEST).at(-1)?.query).toEqual({ keyword: 'xe đạp' });
  // Typing may ask for suggestions, but it must not start a search.
  expect(searches(backend)).toEqual([]);

  await button(page, /^xe đạp < /).click();
  await expect(button(page, /^Dưới /)).toBeVisible();
  const [item] = findItems(backend.db, searches(backend)[0]!);
  await text(page, item!.name).click();
  await expect(text(page, 'Mô tả mặt hàng')).toBeVisible();

  await button(page, 'Quay lại').click();
  await button(page, 'Quay lại').click();
  await button(page, 'Tìm kiếm').click();
  await expect(text(page, 'Tìm kiếm gần đây')).toBeVisible();
  await button(page, 'xe đạp').nth(1).click();
  await expect(text(page, 'Thông báo khi có xe đạp')).toBeVisible();
  await field(page).click();
  await button(page, 'Thoát').click();
  await expect(field(page)).toHaveValue('');
  await expect(button(page, 'Lọc')).toBeVisible();
});

test('a late answer never replaces the answer to a newer filter', async ({ page, backend }) => {
  await openSearch(page, backend);
  // The first search is held until releaseFirst is called. As the fault applies once, the second
  // search is answered normally and overtakes it.
  const releaseFirst = backend.faults.set(`POST ${SEARCH}`, { delay: Infinity, times: 1 });
  await searchFor(page, '');
  await button(page, 'Sắp xếp').click();
  await page.getByRole('radio', { name: /^Rẻ nhất/ }).click();
  await expect.poll(() => searches(backend).length).toBe(2);
  // Index 0 is the search in the default order and index 1 the one sorted by price, so the two
  // names tell which answer is on the screen.
  const [newest, cheapest] = searches(backend).map(body => findItems(backend.db, body)[0]!.name);
  await expect(text(page, cheapest!)).toBeInViewport();

  // Registered before the release, or the end of the request could be missed.
  const late = page.waitForEvent('requestfinished', request => request.url().endsWith(SEARCH));
  releaseFirst();
  await late;
  // Opening the filter and going back makes the results show again, so a late answer that had
  // replaced the newer one would be seen.
  await button(page, /^Lọc/).click();
  await button(page, 'Quay lại').click();
  await expect(text(page, cheapest!)).toBeInViewport();
  await expect(text(page, newest!)).not.toBeInViewport();
});

test('paging shows every item once, across a new post, a deleted item and a failed page', async ({ page, backend }) => {
  const count = 55;
  addItems(backend, count);
  const added = backend.db.items.slice(-count);
  // Numbered names make each item recognisable, so that a repeated or lost one shows up in the
  // comparison.
  added.forEach((item, index) => (item.name = `Kỷ vật ${index + 1}`));
  await openSearch(page, backend);
  // This fault sets no failure. It only uses up the first request, at offset 0, so that the
  // refusal below strikes the second, at offset 20.
  backend.faults.set(`POST ${SEARCH}`, { times: 1 });
  backend.faults.set(`POST ${SEARCH}`, { times: 1, status: 200, responseCode: 500, responseText: 'Đang bảo trì' });
  await searchFor(page, 'ky vat');
  await expect(text(page, 'Kỷ vật 1')).toBeVisible();
  // Posted after the first page has loaded. If it goes to the top, the others move down by one,
  // and the item at index 19 would come again at offset 20.
  backend.db.items.push({ ...added[0]!, id: 99_999, name: 'Kỷ vật 99', createdAt: new Date() });

  const seen = new Set<string>();
  // Each round gathers the visible names, then scrolls by 300 and throws so that toPass tries
  // again. A repeated name fails the round before the scroll, so a lasting duplicate stops the
  // test by running out of time.
  const scrollUntil = (content: string) =>
    expect(async () => {
      const isThere = await text(page, content).count();
      const shown = await text(page, /^Kỷ vật \d+$/).allTextContents();
      expect(shown).toEqual([...new Set(shown)]);
      shown.forEach(name => seen.add(name));
      if (!isThere) {
        await page.mouse.move(200, 500);
        await page.mouse.wheel(0, 300);
        throw new Error(`Not yet shown: ${content}`);
      }
    }).toPass({ intervals: [50] });

  await scrollUntil('Đang bảo trì');
  // This item was already seen, so its name still belongs to the expected 55.
  backend.db.items = backend.db.items.filter(item => item !== added[2]);
  await button(page, 'Đóng').click();
  await expect(text(page, 'Có lỗi xảy ra')).toBeHidden();
  await scrollUntil('Tải tiếp');
  await button(page, 'Tải tiếp').click();
  await scrollUntil(`Kỷ vật ${count}`);
  expect([...seen].sort()).toEqual(added.map(({ name }) => name).sort());
  // The second 20 is the retry of the refused page. 60 lies past the 55 items that are left after
  // one was added and one deleted.
  expect(searches(backend).map(({ offset }) => offset)).toEqual([0, 20, 20, 40, 60]);
});

test('odd keywords and a lost network each get a clear answer', async ({ page, backend }) => {
  await openSearch(page, backend);
  // These characters have a meaning in a URL, so the query arrives whole only if the app encodes
  // it.
  await field(page).fill('&#%');
  await expect.poll(() => callsTo(backend, SUGGEST).at(-1)?.query).toEqual({ keyword: '&#%' });
  await searchFor(page, '&#%');
  await expect(text(page, 'Không tìm thấy &#% trong Quận 1')).toBeVisible();

  // A keyword of 80 letters is cut to 70, and the message and the button below it must still fit
  // on the screen in full.
  await searchFor(page, 'ư'.repeat(80));
  await expect(text(page, `Không tìm thấy ${'ư'.repeat(70)} trong Quận 1`)).toBeInViewport({ ratio: 1 });
  await expect(button(page, 'Tạo thông báo')).toBeInViewport({ ratio: 1 });

  backend.faults.offline = true;
  // Spaces count as a keyword: after the retry the request must carry them untrimmed.
  await searchFor(page, '   ');
  await expect(text(page, 'Mất kết nối!')).toBeVisible();
  await expect(text(page, 'Lỗi internet, vui lòng kiểm tra kết nối')).toBeHidden();
  backend.faults.offline = false;
  await button(page, 'Tải lại').click();
  await expect.poll(() => searches(backend).at(-1)?.search).toBe('   ');
  await expect(text(page, findItems(backend.db, searches(backend).at(-1)!)[0]!.name)).toBeVisible();
});

test('categories, promotions, hashtags and attributes all lead to the same results screen', async ({
  page,
  backend,
}) => {
  // Puts a hashtag in the description of the items that the promotion finds, so that there is a
  // link to follow later.
  findItems(backend.db, { search: 'giày chạy' }).forEach(item => (item.description = 'Còn êm #chaybo'));
  const lastSearch = () => expect.poll(() => searches(backend).at(-1));
  // The same card is pressed twice, so the press must outlast its double-tap lock.
  const openFirstItem = () =>
    text(page, findItems(backend.db, searches(backend).at(-1)!)[0]!.name).click({ delay: 500 });
  await signInPhone(page, backend);
  await page.goto('/phone/');
  await button(page, 'Tìm theo loại mặt hàng').click();
  await text(page, 'Giày dép').click();
  await expect(page.getByPlaceholder('Tìm trong Giày dép')).toBeVisible();
  await expect(button(page, 'Size giày')).toBeVisible();
  await lastSearch().toMatchObject({ catId: 12, toKm: 5 });

  await button(page, 'Sự kiện 1 trên 1').click();
  await expect(field(page)).toHaveValue('giày chạy');
  await lastSearch().toMatchObject({ search: 'giày chạy' });
  await openFirstItem();
  await page.getByRole('link', { name: '#chaybo' }).click();
  await expect(field(page)).toHaveValue('#chaybo');
  await lastSearch().toMatchObject({ search: '#chaybo' });

  // Read from the item that is about to be opened, so the expected category and condition follow
  // the sample data.
  const { categoryId: catId, appendInfo } = findItems(backend.db, searches(backend).at(-1)!)[0]!;
  await openFirstItem();
  await button(page, /^Xem thêm/)
    .first()
    .click();
  await button(page, appendInfo.condition!.name).click();
  await lastSearch().toMatchObject({ catId, appendInfo: { condition: appendInfo.condition } });
  await expect(field(page)).toHaveValue('');

  // Each search lies below the item from which the next one was opened.
  for (const keyword of ['#chaybo', 'giày chạy']) {
    await button(page, 'Quay lại').click();
    await button(page, 'Quay lại').click();
    await expect(field(page)).toHaveValue(keyword);
  }
  await button(page, 'Quay lại').click();
  await expect(page.getByPlaceholder('Tìm trong Giày dép')).toBeVisible();
});

test('an advertisement in the feed opens the items that it promises', async ({ page, backend }) => {
  // Needs an advertisement with an upper price, and removes the rest so that the feed can show no
  // other.
  const ad = backend.db.advertisements.find(({ toPrice }) => toPrice)!;
  backend.db.advertisements = [ad];
  await signInPhone(page, backend);
  await page.goto('/phone/');
  await expect(async () => {
    await page.mouse.move(200, 500);
    await page.mouse.wheel(0, 400);
    // The short timeout ends a failed look quickly, so the loop scrolls on instead of waiting at
    // the same place.
    await expect(button(page, new RegExp(ad.name))).toBeInViewport({ timeout: 300 });
  }).toPass({ intervals: [0] });
  await button(page, new RegExp(ad.name)).click();

  await expect(button(page, 'Dưới 200K')).toBeVisible();
  await expect.poll(() => searches(backend)).toMatchObject([{ adId: ad.id, toPrice: ad.toPrice }]);
  const [item] = findItems(backend.db, { ...searches(backend)[0], catId: ad.categoryIds[0] });
  await expect(text(page, item!.name)).toBeInViewport();
});
