/*
 * Follows keyword alerts from creation in the search to the notification they set off, and on to
 * their removal. `startAlert` leads from a search to the form with the keyword filled in but
 * doesn't save it, so the tests can save it in different ways or make that fail. The first test
 * needs two people at once, a watcher in the framed phone and a seller in a separate browser
 * context, while the others use a single phone page.
 */
import type { Page } from '@playwright/test';

import { button, callsTo, expect, field, launchAddress, signInPhone, test } from './phone';

test.use({ permissions: ['notifications', 'camera', 'geolocation'] });
test.describe.configure({ timeout: 60_000 });

const NAME = 'Diều sáo Bắc Bộ';

/**
 * The one method that the helper needs, so that it accepts both a page and the frame that holds
 * the phone.
 */
type Phone = Pick<Page, 'getByRole'>;

async function startAlert(phone: Phone, keyword: string) {
  await button(phone, 'Tìm kiếm').click();
  await phone.getByRole('textbox').fill(keyword);
  await phone.getByRole('textbox').press('Enter');
  await button(phone, 'Tạo thông báo').click();
  await expect(field(phone, 'Thêm từ khoá')).toHaveValue(keyword);
}

async function postItem(page: Page) {
  await page.goto('/phone/');
  await button(page, 'Đăng bán').last().click();
  await button(page, 'Chụp ảnh').click();
  await expect(button(page, 'Xoá ảnh 1')).toBeVisible();
  await button(page, 'Xong').click();
  // The label changes once the upload is done, so the form isn't sent with a photo still on its
  // way.
  await expect(button(page, /^Ảnh 1.*đã tải lên/)).toBeVisible();
  await field(page, 'Tên mặt hàng').fill(NAME);
  await button(page, /^Loại mặt hàng/).click();
  // Goes down three levels of categories. `exact` keeps "Nam" from also matching "Giày thể thao
  // nam", and the filter skips matches that aren't visible.
  for (const category of ['Giày dép', 'Nam', 'Giày thể thao nam']) {
    // A press in the same place within half a second would count as a double tap.
    await page.getByText(category, { exact: true }).filter({ visible: true }).click({ delay: 500 });
  }
  await field(page, 'Giá bán').fill('250000');
  await field(page, 'Thông tin mặt hàng').fill('Mới thả một mùa, sáo kêu rất êm');
  await button(page, 'Đăng bán').last().click();
}

test('an item posted on another phone sets off an alert, which leads to it', async ({ page, backend, browser }) => {
  const [watcher, seller] = backend.db.people;
  // Gives both people the same districts, so the item is posted within the area that the alert
  // covers.
  seller!.districts = watcher!.districts;
  await signInPhone(page, backend, { person: watcher });
  await page.goto('/');
  const phone = page.frameLocator('#phone');
  // Typed without accents, yet it has to match the accented name of the item.
  await startAlert(phone, 'dieu sao');
  await expect(phone.getByRole('checkbox', { name: 'Bình Thạnh' })).toBeChecked();
  await button(phone, 'Thêm').click();
  await expect(phone.getByText('Từ khoá đang lưu (4)')).toBeVisible();
  await button(phone, 'Quay lại').click();
  await expect(button(phone, 'Bỏ thông báo')).toBeVisible();
  await button(phone, 'Quay lại').click();

  // A new context has its own storage, so the seller's session doesn't replace the watcher's.
  const sellerPage = await (await browser.newContext()).newPage();
  await signInPhone(sellerPage, backend, { person: seller });
  await postItem(sellerPage);

  await phone.getByRole('button', { name: `${NAME} vừa được đăng bán` }).click();
  await expect(phone.getByRole('textbox')).toHaveValue('dieu sao');
  await expect(phone.getByText(NAME, { exact: true }).filter({ visible: true })).toBeVisible();
  await sellerPage.context().close();
});

test("an alert that isn't saved leaves the list and the banner", async ({ page, backend }) => {
  await signInPhone(page, backend);
  await page.goto('/phone/');
  await startAlert(page, 'nón lá');
  // A refusal inside a successful HTTP response, used up by one request.
  const refusal = { status: 200, responseCode: 429, responseText: 'Bạn thao tác quá nhanh', times: 1 };
  backend.faults.set('POST /private/keywordAlert/addKeyword', refusal);
  await field(page, 'Thêm từ khoá').press('Enter');
  await expect(page.getByText(refusal.responseText)).toBeVisible();
  await expect(page.getByText('Từ khoá đang lưu (0)')).toBeVisible();

  backend.faults.offline = true;
  await field(page, 'Thêm từ khoá').fill('nón lá');
  await button(page, 'Thêm').click();
  await expect(page.getByText('Lỗi internet, vui lòng kiểm tra kết nối')).toBeVisible();
  await expect(page.getByText('Từ khoá đang lưu (0)')).toBeVisible();
  await button(page, 'Quay lại').click();
  // The search still offers to create the alert, so neither failed attempt was remembered there.
  await expect(button(page, 'Tạo thông báo')).toBeVisible();
});

test('saved keywords open by a link, page, and can be removed', async ({ page, backend }) => {
  await signInPhone(page, backend, { person: backend.db.people[0] });
  await page.goto(launchAddress('morvani://app/gotoScreen?id=KeywordList'));
  const rows = button(page, /^Bỏ thông báo/);
  // The launch alone can use up an assertion's time on a busy machine.
  await rows.first().waitFor();
  await expect(rows).toHaveCount(13);

  // The first removal fails, so its row has to stay, which the check for "quạt đứng" confirms at
  // the end.
  backend.faults.set('DELETE /private/profile/my-saved-keyword', { status: 500, responseText: 'Hỏng', times: 1 });
  await button(page, 'Bỏ thông báo quạt đứng').click();
  await expect(page.getByText('Đã xảy ra lỗi', { exact: true })).toBeVisible();
  await button(page, 'Đóng').click();
  await expect(page.getByText('Đã xảy ra lỗi', { exact: true })).toBeHidden();

  await button(page, 'Bỏ thông báo chậu gốm').dblclick();
  await expect(page.getByText('Bỏ thông báo thành công.')).toBeVisible();
  await expect(rows).toHaveCount(12);
  await expect(page.getByText('quạt đứng')).toBeVisible();
  // One call for the failed removal and one for the double click, whose second press must not send
  // another. The rows agree: 13 - 1 = 12.
  expect(callsTo(backend, '/private/profile/my-saved-keyword')).toHaveLength(2);
});
