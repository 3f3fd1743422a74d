/*
 * Follows a user's saved districts as they are added, switched, replaced and dropped, with and
 * without a network. Results are checked on the feed's pill, in the person's backend record and in
 * the district and radius sent with feed requests. openManagement brings each test to the same
 * start, with the district manager open on Quận 1. The request list keeps growing during a test,
 * so each expected list of feed loads repeats the earlier entries.
 */
import type { Page } from '@playwright/test';

import type { Backend } from '../backend/core/backend';

import { button, expect, pressUntil, signInPhone, test } from './phone';

// These tests go through many screens and sheets.
test.slow();

const NO_NETWORK = 'Lỗi internet, vui lòng kiểm tra kết nối';

const radio = (page: Page, name: string) => page.getByRole('radio', { name });
const pill = (page: Page, name: string) => button(page, `Khu vực: ${name}`);

/** The district and radius of each first-page feed request. */
const feedLoads = ({ requests }: Backend) =>
  requests
    .filter(({ path, query }) => path === '/public/product' && query.offset === '0')
    .map(({ headers, query }) => `${headers.localeid ?? 'here'} ${query.toKm}km`);

const openDistrictManager = (page: Page, name: string) => pressUntil(pill(page, name), button(page, 'Áp dụng'));
const askToDrop = (page: Page, name: string) => pressUntil(button(page, `Xoá ${name}`), page.getByRole('dialog'));

async function openManagement(page: Page, backend: Backend) {
  const person = await signInPhone(page, backend);
  await page.goto('/phone/');
  // The first load must be recorded before anything changes, since the later lists begin with it:
  // '1 5km' is district 1 within 5 km.
  await expect.poll(() => feedLoads(backend)).toEqual(['1 5km']);
  await openDistrictManager(page, 'Quận 1');
  return person;
}

/**
 * Searches with `typed`, picks the result called `found` and saves it under the label `name`. The
 * manager must be open on its search field or about to show it.
 */
async function saveDistrict(page: Page, typed: string, found: string, name: string) {
  await page.getByPlaceholder('Bạn đang ở quận / huyện nào?').fill(typed);
  await button(page, found).click();
  await page.getByLabel('Nhà/Cơ quan/Công ty/...').fill(name);
  // The double click sends two quick presses; the tests still expect a single saved district.
  await button(page, 'Lưu tên này').dblclick();
  await expect(radio(page, name)).toBeChecked();
}

/**
 * The network returns only after the alert has appeared, so the action's request is sure to meet
 * the fault. Closing the alert comes last and frees the screen for the next step.
 */
async function withoutNetwork(page: Page, { faults }: Backend, action: () => Promise<void>) {
  faults.offline = true;
  await action();
  const alert = page.getByRole('alertdialog');
  await expect(alert).toContainText(NO_NETWORK);
  faults.offline = false;
  await alert.getByRole('button').click();
}

test('a district is added, switched to and dropped; a lost network changes nothing', async ({ page, backend }) => {
  const person = await openManagement(page, backend);
  await button(page, 'Thêm địa điểm').click();
  await saveDistrict(page, 'binh th', 'Bình Thạnh', 'Cơ quan');
  // Two saved districts are the limit here, so the button for adding one is gone.
  await expect(button(page, 'Thêm địa điểm')).toBeHidden();

  const switchBack = async () => {
    await radio(page, 'Quận 1').click();
    // The slider takes a step, not kilometres: step 4 is requested as 10 km.
    await page.getByRole('slider').fill('4');
    await button(page, 'Áp dụng').click();
  };
  await withoutNetwork(page, backend, switchBack);
  // Saving had already made Cơ quan current, so after the failed switch the pill must still show
  // it.
  await button(page, 'Quay lại').click();
  await expect(pill(page, 'Cơ quan')).toBeVisible();
  await openDistrictManager(page, 'Cơ quan');
  await switchBack();
  await expect(pill(page, 'Quận 1')).toBeVisible();
  await openDistrictManager(page, 'Quận 1');

  const drop = async () => {
    await askToDrop(page, 'Quận 1');
    await button(page, 'Đồng ý').click();
  };
  await withoutNetwork(page, backend, drop);
  // The failed drop must leave Quận 1 both listed and selected; the repeated one then moves the
  // selection to the district that remains.
  await expect(radio(page, 'Quận 1')).toBeChecked();
  await drop();
  await expect(radio(page, 'Cơ quan')).toBeChecked();
  await button(page, 'Áp dụng').click();

  await expect(pill(page, 'Cơ quan')).toBeVisible();
  expect(person.districts).toEqual([expect.objectContaining({ districtId: 12, aliasName: 'Cơ quan' })]);
  // The entries are the launch, the saving of Cơ quan (district 12), the switch to Quận 1 at 10
  // km, and the return to district 12 with its own 5 km after the drop. The attempts without a
  // network add none.
  await expect.poll(() => feedLoads(backend)).toEqual(['1 5km', '12 5km', '1 10km', '12 5km']);
});

test('the only saved district is replaced by a nearby one', async ({ page, backend, context }) => {
  // From this position Gò Vấp is nearer than Quận 1, which the order of the results below
  // confirms.
  await context.setGeolocation({ latitude: 10.84, longitude: 106.66 });
  const person = await openManagement(page, backend);
  await askToDrop(page, 'Quận 1');
  await expect(page.getByRole('dialog')).toContainText('Bạn cần ít nhất 1 quận/huyện');
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog')).toBeHidden();

  await askToDrop(page, 'Quận 1');
  await button(page, 'Đồng ý').click();
  await button(page, 'Tìm quận/huyện xung quanh').click();
  // The pattern matches either district and first() takes the upper one, so this checks the order
  // by distance.
  await expect(page.getByRole('button', { name: /^(Quận 1|Gò Vấp)$/ }).first()).toHaveText('Gò Vấp');
  await saveDistrict(page, '', 'Gò Vấp', 'Nhà');

  await button(page, 'Áp dụng').click();
  await expect(pill(page, 'Nhà')).toBeVisible();
  expect(person.districts).toEqual([expect.objectContaining({ districtId: 13, isCurrent: true })]);
});

test('current-location mode sends no district id and keeps its own radius', async ({ page, backend }) => {
  await openManagement(page, backend);
  const here = radio(page, 'Lấy vị trí hiện tại');
  await here.click();
  await expect(here).toBeChecked();
  await button(page, 'Áp dụng').click();
  await expect.poll(() => feedLoads(backend)).toEqual(['1 5km', 'here 5km']);

  // The pill still reads Quận 1 in current-location mode, so the manager is opened under that
  // name.
  await openDistrictManager(page, 'Quận 1');
  await page.getByRole('slider').fill('1');
  await button(page, 'Áp dụng').click();
  await expect.poll(() => feedLoads(backend)).toEqual(['1 5km', 'here 5km', 'here 1km']);

  await openDistrictManager(page, 'Quận 1');
  await expect(page.getByText('Phạm vi hiển thị <1km')).toBeVisible();
  await radio(page, 'Quận 1').click();
  await button(page, 'Áp dụng').click();
  // Back on Quận 1 the radius is 5 km again: the 1 km was set for the current location alone.
  await expect.poll(() => feedLoads(backend)).toEqual(['1 5km', 'here 5km', 'here 1km', '1 5km']);
});
