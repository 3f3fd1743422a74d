/*
 * Covers the photo steps of selling: taking, picking, deleting and uploading pictures, living
 * without a camera or its permission, and sending a proof photo. Most journeys reach the camera
 * screen as a guest through a shared helper and feed it generated images. Failures come from
 * faults set on the backend or from intercepted requests, and the tests then check that the photos
 * survive and aren't uploaded needlessly.
 */
import type { Page } from '@playwright/test';
import sharp from 'sharp';

import { PRODUCT_STATUS } from '@/models/ProductStatus';

import type { Backend } from '../backend/core/backend';
import { slugOf } from '../backend/features/products/text';

import { button, callsTo, expect, launchAddress, leaveAndReturn, signInPhone, test } from './phone';

const UPLOAD = '/private/image-upload/multiple-size';
const PROOF = '/private/v0.9/product/add-product-ownership-proof';

/**
 * Anchored at the start, so the buttons that delete a photo aren't counted as tiles.
 */
const tiles = (page: Page) => page.getByRole('button', { name: /^Ảnh \d/ });

async function startPost(page: Page, backend: Backend): Promise<void> {
  await signInPhone(page, backend);
  await page.goto('/phone/');
  await page.getByText('Quản lý').click();
  await button(page, 'Đăng bán ngay').click();
  await button(page, 'Đăng bán không cần tài khoản').click();
  await button(page, 'Đã biết').click();
}

/**
 * The colour also names the file, and sharp renders a real JPEG, so the app has an image that it
 * can decode and resize.
 */
async function photoFile(background: string, width = 1200, height = 900) {
  const buffer = await sharp({ create: { width, height, channels: 3, background } })
    .jpeg()
    .toBuffer();
  return { name: `${background}.jpg`, mimeType: 'image/jpeg', buffer };
}

async function pick(page: Page, files: Awaited<ReturnType<typeof photoFile>>[]): Promise<void> {
  // Starts listening before the click, or the event could be missed. Awaiting it here would hang,
  // since only the click opens the chooser.
  const chooser = page.waitForEvent('filechooser');
  // A press within half a second of the last would count as a double tap.
  await button(page, 'Chọn ảnh từ thư viện').click({ delay: 500 });
  await (await chooser).setFiles(files);
}

/**
 * Reads the dimensions of the image file itself, whatever size the tile is drawn at.
 */
const sizeOfPicture = (page: Page, tile: string | RegExp) =>
  button(page, tile)
    .locator('img')
    .evaluate((image: HTMLImageElement) => [image.naturalWidth, image.naturalHeight]);

test('photos from the camera and the gallery reach the form, outlive a reload and are stored once', async ({
  page,
  backend,
}) => {
  test.slow();
  await startPost(page, backend);
  await expect(button(page, 'Xong')).toBeDisabled();
  await button(page, 'Chụp ảnh').click();
  await expect(button(page, 'Ảnh 1, ảnh bìa')).toBeVisible();

  // A file that isn't an image must give a message and add no tile.
  await pick(page, [{ name: 'a.txt', mimeType: 'text/plain', buffer: Buffer.from('a') }]);
  await expect(page.getByText('Lỗi khi chọn ảnh: không đọc được ảnh')).toBeVisible();
  await button(page, 'Đóng').last().click();
  await pick(page, [await photoFile('teal', 4000, 3000), await photoFile('tomato')]);
  // One from the camera and two from the gallery; the text file doesn't count.
  await expect(tiles(page)).toHaveCount(3);

  await button(page, 'Ảnh 3').click();
  // The camera preview has to be gone while a photo is open.
  await expect(page.locator('video')).toHaveCount(0);
  await button(page, 'Xoá ảnh').click();
  // Deleting the third photo moves the viewer to the second of the two that remain, which then
  // becomes the cover.
  await expect(page.getByText('2/2')).toBeVisible();
  await button(page, 'Lấy làm ảnh bìa').click();
  await button(page, 'Đóng').click();

  backend.faults.set(`POST ${UPLOAD}`, { status: 500 });
  await button(page, 'Xong').click();
  // Both uploads fail, so each of the two photos offers its own retry.
  await expect(button(page, 'Tải lại')).toHaveCount(2);
  await button(page, 'Xem lại').click();
  backend.faults.clear();

  const resumeAfterReload = async () => {
    await page.reload();
    await page.getByText('Quản lý').click();
    await button(page, 'Đăng bán ngay').click();
    await page.getByText('Tiếp tục đăng bài cũ').click();
    // Waits for both uploads, so the next reload can't interrupt one.
    await expect(button(page, /đã tải lên/)).toHaveCount(2);
  };
  await resumeAfterReload();
  await expect.poll(() => sizeOfPicture(page, /^Ảnh 1/)).toEqual([1024, 1280]);
  // The 4000 by 3000 photo is scaled to a width of 1024: 3000 * 1024 / 4000 = 768. It also still
  // is the cover, as chosen before the reload.
  await expect.poll(() => sizeOfPicture(page, /^Ảnh 2, ảnh bìa/)).toEqual([1024, 768]);
  await resumeAfterReload();
  // Two uploads failed and two succeeded once the fault was cleared. The second reload must add
  // none.
  expect(callsTo(backend, UPLOAD)).toHaveLength(4);
});

test('the gallery leaves the tenth place to the camera, and a photo that fails among many is shown', async ({
  page,
  backend,
}) => {
  await startPost(page, backend);
  await pick(page, Array(10).fill(await photoFile('gold')));
  // Ten files are offered, but only nine are taken.
  await expect(tiles(page)).toHaveCount(9, { timeout: 15_000 });
  await expect(button(page, 'Chọn ảnh từ thư viện')).toBeHidden();

  await button(page, 'Chụp ảnh').click();
  await expect(button(page, 'Ảnh 10')).toBeInViewport();
  await expect(button(page, 'Chụp ảnh')).toBeDisabled();

  // Back to nine photos, which frees a place and enables both sources again. Nine is also the
  // number of uploads that the next step counts on.
  await button(page, 'Xoá ảnh 9').click();
  await expect(button(page, 'Chụp ảnh')).toBeEnabled();
  await expect(button(page, 'Chọn ảnh từ thư viện')).toBeEnabled();

  let uploads = 0;
  // Drops just the ninth request; the counter moves on, so a later retry would go through.
  await page.route(`**${UPLOAD}`, route => (++uploads === 9 ? route.abort() : route.continue()));
  await button(page, 'Xong').click();
  await expect(button(page, 'Tải lại')).toHaveCount(1);
  // The failed tile lies outside the visible part of the list, so "Xem lại" has to scroll it fully
  // into view.
  await expect(button(page, 'Tải lại')).not.toBeInViewport();
  await button(page, 'Xem lại').click();
  await expect(button(page, 'Tải lại')).toBeInViewport({ ratio: 1 });
});

test('a computer without a camera posts from the gallery', async ({ page, backend }) => {
  // Simulates a missing camera in both ways an app can notice it: an empty device list, and the
  // error that browsers give when no device fits. It must be in place before the app starts.
  await page.addInitScript(() => {
    navigator.mediaDevices.enumerateDevices = async () => [];
    navigator.mediaDevices.getUserMedia = () => Promise.reject(new DOMException('', 'NotFoundError'));
  });
  await startPost(page, backend);
  await expect(page.getByText('Máy ảnh không có sẵn trên thiết bị của bạn.')).toBeVisible();
  await expect(button(page, 'Chụp ảnh')).toBeDisabled();

  await pick(page, [await photoFile('teal')]);
  await button(page, 'Xong').click();
  await expect(button(page, /đã tải lên/)).toBeVisible();
});

test('a blocked camera is explained, opens once it is allowed, and leads to the rules', async ({
  page,
  backend,
  context,
}) => {
  // Grants add up within a context, so an earlier one for the camera would otherwise remain.
  await context.clearPermissions();
  // Permissions that aren't listed here are denied.
  await context.grantPermissions(['geolocation']);
  await startPost(page, backend);
  await button(page, 'Cho phép truy cập').click();
  await button(page.getByRole('alertdialog'), 'Đóng').click();

  await context.grantPermissions(['camera']);
  // The app isn't reloaded; returning to it has to be enough for it to notice the new permission.
  await leaveAndReturn(page);
  await button(page, 'Quy định đăng bán').click();
  for (const step of [2, 3, 4]) {
    await button(page, 'Tiếp tục').click({ delay: 500 });
    await expect(page.getByRole('tab', { name: `Bước ${step}`, selected: true })).toBeVisible();
  }
  await button(page, 'Tôi đã đọc và đồng ý').click({ delay: 500 });
  await expect(button(page, 'Chụp ảnh')).toBeEnabled();
});

test("a seller's proof photo survives a refusal and puts the item back on sale", async ({ page, backend }) => {
  const seller = await signInPhone(page, backend);
  const item = backend.db.items.find(({ statusId }) => statusId === PRODUCT_STATUS.MISSING_PROOF)!;
  // Hands a sample item that lacks its proof to the new guest, so that the app treats this user as
  // its seller.
  item.sellerId = seller.id;
  await page.goto(launchAddress(`${backend.url}/products/${slugOf(item)}`));
  await button(page, 'Chụp ngay').click();
  // Closes the first way in, so that the photo is then taken through the item's own label instead.
  await button(page, 'Đóng').click();
  await page.getByLabel('Xem ảnh thực tế').click();
  await button(page, 'Cập nhật ảnh').click();
  await button(page, 'Chụp ảnh').click();
  await button(page, 'Chụp lại').click();
  await button(page, 'Chụp ảnh').click();

  // The refusal is in the response body while the HTTP status is 200, so the app can't judge by
  // the status alone.
  backend.faults.set(`PUT ${PROOF}`, { status: 200, responseCode: 400 });
  await button(page, 'Xong').click();
  await expect(page.getByText('Gửi ảnh thực tế thất bại, vui lòng thử lại.')).toBeVisible();
  // The photo has to stay on screen, because the next press sends it again without a new shot.
  await expect(page.getByAltText('Ảnh vừa chụp')).toBeVisible();
  backend.faults.clear();

  await button(page, 'Xong').click({ delay: 500 });
  await expect(page.getByText('Gửi ảnh thực tế thành công!')).toBeVisible();
  await expect(page.getByText('Quản lý')).toBeVisible();
  // `item` is the backend's own record, so this reads what was stored. The proof is the last
  // picture in its list.
  expect(item.statusId).toBe(PRODUCT_STATUS.DANG_BAN);
  expect(item.pictures.at(-1)!.takenByMorvani).toBe(true);
});
