/*
 * Browser tests play a seller or visitor on the phone screens and check both what is shown and
 * what the shared `backend` object recorded. They read expected names and counts from `backend.db`
 * before acting, because the steps then change those records. Signing in comes before a screen is
 * opened, and a fault is set just before the step it should break. Screens are reached through
 * tabs and buttons, through a link, or through the app's own navigation object.
 */
import type { Page } from '@playwright/test';

import { PRODUCT_STATUS } from '@/models/ProductStatus';
import type { RouteArgs, RouteName } from '@/models/routes';

import type { Backend } from '../backend/core/backend';

import { button, callsTo, expect, leaveAndReturn, signInPhone, test } from './phone';

const tab = (page: Page, name: string | RegExp) => page.getByRole('tab', { name });
/**
 * Returns a fresh array in the order of `db.items`, so its length stays a snapshot after the app
 * removes something. The elements are still the backend's own objects. The seller is `people[0]`,
 * the person `start` signs in, and the two must stay the same.
 */
const ownItems = ({ db }: Backend, ...statuses: number[]) =>
  db.items.filter(({ sellerId, statusId }) => sellerId === db.people[0]!.id && statuses.includes(statusId));

async function start(page: Page, backend: Backend): Promise<void> {
  await signInPhone(page, backend, { person: backend.db.people[0] });
  await page.goto('/phone/');
  // Waiting for this button keeps later steps from running before the app has rendered.
  await expect(button(page, 'Đăng bán')).toBeVisible();
}

/**
 * The few fields of React's internal tree node that the walk in `open` reads. `return` points to
 * the parent node.
 */
interface Fiber {
  return: Fiber;
  memoizedProps?: { navigation?: { navigate(...args: unknown[]): void } };
}

/** For screens that no control leads to: takes the `navigation` prop from the components around the tab bar. */
const open = <Name extends RouteName>(page: Page, ...route: RouteArgs<Name>) =>
  tab(page, 'Cá nhân').evaluate((element, args) => {
    // React stores its node on the DOM element under a key with a varying suffix, so the key is
    // found by its prefix. This function runs inside the browser, which is why the route comes in
    // as an argument and must be serialisable.
    let fiber: Fiber = Object.entries(element).find(([key]) => key.startsWith('__reactFiber'))![1];
    // Climbs towards the root until a component's props hold `navigation`. Some ancestor of the
    // tab must have it for the loop to end normally.
    while (!fiber.memoizedProps?.navigation) fiber = fiber.return;
    fiber.memoizedProps.navigation.navigate(...args);
  }, route as unknown[]);

test('a seller looks through both lists and deletes a rejected item', async ({ page, backend }) => {
  const onSale = ownItems(backend, PRODUCT_STATUS.DANG_BAN);
  const hidden = ownItems(backend, 0, 1, 2);
  // The list shows later records first, so the last rejected item in the database is the one
  // behind the first delete button pressed below.
  const rejected = ownItems(backend, PRODUCT_STATUS.BI_TU_CHOI).at(-1)!;
  await start(page, backend);
  // The fault must be in place before the tab is pressed, so that the first load fails and offers
  // a retry. It is cleared before the retry, which then succeeds.
  backend.faults.offline = true;
  await tab(page, 'Quản lý').click();
  await expect(button(page, 'Tải lại')).toBeVisible();
  backend.faults.clear();
  await button(page, 'Tải lại').click();
  await expect(tab(page, `Đang bán (${onSale.length})`)).toBeVisible();

  await page.getByRole('button', { name: `${onSale.at(-1)!.name},` }).click();
  // The request may leave after the click has returned, so it is polled for. Query values are
  // strings, hence the conversion of the id.
  await expect
    .poll(() => backend.requests.some(({ query }) => query.productId === String(onSale.at(-1)!.id)))
    .toBe(true);
  await button(page, 'Quay lại').click();

  await tab(page, `Bị ẩn (${hidden.length})`).click();
  await expect(page.getByText('Đang chờ kiểm duyệt').first()).toBeVisible();
  await expect(button(page, 'Chụp ảnh').first()).toBeVisible();
  // The double click presses twice in a row, and the request count below proves that one deletion
  // was sent.
  await button(page, 'Xoá').first().dblclick();
  await expect(page.getByText('Đã xoá thành công!')).toBeVisible();
  await expect(tab(page, `Bị ẩn (${hidden.length - 1})`)).toBeVisible();
  await expect(page.getByRole('button', { name: rejected.name })).toBeHidden();
  expect(callsTo(backend, '/private/product/delete-my-selling-product')).toHaveLength(1);

  await leaveAndReturn(page);
  await expect(page.getByText('Chức năng thông báo đã tắt').last()).toBeVisible();
  await button(page, 'Mở thông báo').last().click();
  await expect(page.getByText('Mở quyền truy cập thông báo của bạn.')).toBeVisible();
});

test('an item taken down leaves the selling list and its count', async ({ page, backend }) => {
  const onSale = ownItems(backend, PRODUCT_STATUS.DANG_BAN);
  await start(page, backend);
  await tab(page, 'Quản lý').click();
  await button(page, 'Gỡ bài').first().click();
  await page.getByText('Tôi bán bên ngoài ứng dụng').click();
  await button(page, 'Xác nhận đã bán').click();
  await button(page, 'Tôi chắc chắn').click();
  // `onSale` was filtered before the item was taken down, so its length is still the old count and
  // one is subtracted. With 4 items at the start, the tab must read 3.
  await expect(tab(page, `Đang bán (${onSale.length - 1})`)).toBeVisible();
  await expect(page.getByRole('button', { name: onSale.at(-1)!.name })).toBeHidden();
});

test('a link opens the hidden list before its tab was ever shown', async ({ page, backend }) => {
  await signInPhone(page, backend);
  await page.goto('/');
  // On this page the app runs in a frame, so its controls are looked up through `phone`, while the
  // link box belongs to the surrounding page.
  const phone = page.frameLocator('#phone');
  await expect(button(phone, 'Đăng bán')).toBeVisible();
  await page.getByLabel('Open a link on this phone').fill('morvani://app/gotoScreen?id=MyPendingList');
  await button(page, 'Open').click();
  await expect(phone.getByText('Không có mặt hàng bị ẩn')).toBeVisible();
});

test('a seller reads the statistics and boosts the item in place of another', async ({ page, backend }) => {
  const [item, other] = ownItems(backend, PRODUCT_STATUS.DANG_BAN);
  const { id, sellerId, name, price, statusId, pictures } = item!;
  const thumbImage = `${backend.url}/pictures/md/${pictures[0]!.imageName}`;
  // Gives the seller a running boost on another item first, so the new one leads to the
  // replacement question.
  backend.db.boosts.push({ sellerId, itemId: other!.id, impressions: 10 });
  await start(page, backend);
  await open(page, 'StatisticAProduct', { productForBoost: { id, productName: name, price, statusId, thumbImage } });
  // The pattern spans the whole label: exactly seven entries such as "3/5: 12", with an optional
  // comma and space after each.
  await expect(page.getByRole('img', { name: /^(\d+\/\d+: \d+(, )?){7}$/ })).toBeVisible();

  await button(page, 'Đẩy tin').click();
  await expect(page.getByText('Còn 2 lượt đẩy tin')).toBeVisible();
  await button(page, 'Sử dụng ngay').click();
  await expect(page.getByText('Huỷ đẩy')).toBeVisible();
  await button(page, 'Tôi đồng ý').dblclick();
  await expect(button(page, 'Sản phẩm đang được đẩy tin')).toBeDisabled();
  // The old boost stays on record and the new one is appended once, despite the double click.
  expect(backend.db.boosts.map(({ itemId }) => itemId)).toEqual([other!.id, id]);
});

test('buying requests are paged, filtered, joined and answered with a post', async ({ page, backend }) => {
  const LIST = '/public/buyingRequest/loadBuyingRequest';
  const laptop = backend.db.wantedItems.find(({ title }) => title === 'Laptop sinh viên')!;
  // A fixed pair of buyers makes the later checks exact: joining shows 3, and withdrawing must
  // leave these two again.
  laptop.buyerIds = [2, 3];
  await start(page, backend);
  await open(page, 'BoostSell');
  await button(page, 'Đóng').click();
  await expect(page.getByText('Xe đạp đi học')).toBeVisible();

  // Wheel events go to whatever is under the pointer, so it is placed over the list first.
  await page.mouse.move(200, 600);
  // Scrolls again until the row appears, because further rows arrive from the backend after a
  // scroll. The short inner timeout keeps one failed look from using up the wait.
  await expect(async () => {
    await page.mouse.wheel(0, 1000);
    await expect(page.getByText('Máy hâm sữa')).toBeInViewport({ timeout: 500 });
  }).toPass();
  await expect(tab(page, 'Tất cả')).toBeInViewport();

  // The HTTP status is a success and the failure sits in the response code, so the app has to look
  // at the code. `times: 1` lets the retry through.
  backend.faults.set(`GET ${LIST}`, { status: 200, responseCode: 500, times: 1 });
  await tab(page, backend.db.categories.find(({ id }) => id === laptop.categoryId)!.name).click();
  await button(page, 'Tải lại').click();
  await expect(button(page, 'Bán ngay')).toHaveCount(2);
  // Offsets 0 and 15 are two pages without a category. The category then starts again from 0 and
  // appears twice, once for the failed load and once for the retry.
  expect(callsTo(backend, LIST).map(({ query }) => [query.offset, query.cateId])).toEqual([
    ['0', undefined],
    ['15', undefined],
    ['0', '5'],
    ['0', '5'],
  ]);

  backend.faults.set('POST /public/buyingRequest/likeRequest', { status: 200, responseCode: 403, times: 1 });
  await button(page, 'Tôi cũng cần mua').first().click({ delay: 100 });
  await expect(page.getByText('Có lỗi xảy ra vui lòng thử lại.')).toBeVisible();
  // `delay` is the time between press and release, and the click fires on release. Holding for 600
  // ms therefore puts this click well after the previous one on the same button.
  await button(page, 'Tôi cũng cần mua').first().click({ delay: 600 });
  await expect(page.getByText('Đã thêm nhu cầu mua tương tự thành công!')).toBeVisible();
  await expect(page.getByLabel('3 người cần mua').first()).toBeVisible();
  await button(page, 'Xoá nhu cầu mua').first().click({ delay: 600 });
  await expect(page.getByText('Bạn vừa xoá nhu cầu mua.')).toBeVisible();
  expect(laptop.buyerIds).toEqual([2, 3]);

  await button(page, 'Bán ngay').first().click();
  await expect(button(page, 'Chọn ảnh từ thư viện')).toBeVisible();
});
