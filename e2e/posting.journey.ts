/*
 * Drives the posting of an item in a browser page against the test backend, once on the good path
 * and once through a chain of failures. Both tests start with `takePhotos`, which ends on the
 * capture screen; pressing 'Xong' there leads on to the form that `fillForm` completes. Failures
 * are made in two places: `page.route` aborts a request inside the browser, while `backend.faults`
 * changes what the backend does with it. The outcome is checked on the screen and in the backend's
 * records and calls.
 */
import type { Page } from '@playwright/test';

import type { Backend } from '../backend/core/backend';

import { button, callsTo, expect, field, signInPhone, test } from './phone';
import { fillForm, NAME, takeTwoPhotos } from './postForm';

const PHOTO_UPLOAD = '/private/image-upload/multiple-size';
const SOUND_UPLOAD = '/private/soundUpload/upload';
const CREATE = '/private/product/sell-a-product';

test.describe.configure({ timeout: 60_000 });

/**
 * Matches a photo once its label says it is uploaded, so expecting a count of 2 also waits for
 * both uploads.
 */
const storedPhotos = (page: Page) => button(page, /^Ảnh \d.*đã tải lên/);
const postedItems = ({ db }: Backend) => db.items.filter(({ name }) => name === NAME);

/**
 * Looks for the answer inside the alert with this title, so a button of the same name elsewhere on
 * the page isn't pressed.
 */
async function answerAlert(page: Page, title: string, answer: string) {
  await button(page.getByRole('alertdialog', { name: title }), answer).click();
}

/** One photo from the camera and one from the gallery; stays on the capture screen. */
async function takePhotos(page: Page, backend: Backend) {
  await signInPhone(page, backend, { person: backend.db.people[0] });
  await page.goto('/phone/');
  await button(page, 'Đăng bán').last().click();
  await takeTwoPhotos(page, page);
}

const submit = (page: Page) => button(page, 'Đăng bán').last().click();

test('an item posted on one phone shows on another, with its photos and pitch', async ({ page, backend, browser }) => {
  await takePhotos(page, backend);
  await button(page, 'Xong').click();
  await expect(storedPhotos(page)).toHaveCount(2);
  await fillForm(page);

  // Holds back the answer until `release` is called, so the double click and the progress text
  // both fall within the pending request.
  const release = backend.faults.set(`POST ${CREATE}`, { delay: Infinity });
  await button(page, 'Đăng bán').last().dblclick();
  await expect(page.getByText('Đang đăng bài...')).toBeVisible();
  // Going back now would leave a draft that could be posted again.
  await page.keyboard.press('Escape');
  release();
  await expect(page.getByText('Thành công!')).toBeVisible();
  await expect(page.getByText('Quản lý mặt hàng')).toBeVisible();
  // The first post also asks for a rating.
  await expect(button(page, 'Tôi hài lòng')).toBeVisible();

  // Two photos, one sound and, despite the double click, one created item.
  expect([PHOTO_UPLOAD, SOUND_UPLOAD, CREATE].map(path => callsTo(backend, path).length)).toEqual([2, 1, 1]);
  // `fillForm` types the unfinished tag '#thanh', and pressing the suggestion turns it into
  // '#thanhly' with a space after it. The pictures keep the order in which they were taken: camera
  // first, gallery second.
  expect(postedItems(backend)).toMatchObject([
    {
      price: 1_250_000,
      description: 'Mới chạy hai lần #thanhly ',
      appendInfo: { brand: { name: 'Biti’s' }, size: { name: '41' } },
      pictures: [{ takenByMorvani: true }, { takenByMorvani: false }],
    },
  ]);

  const buyer = await (await browser.newContext()).newPage();
  const [seller, neighbour] = backend.db.people;
  // Both people get the same districts before the buyer signs in, because the buyer looks for the
  // item in their own feed.
  neighbour!.districts = seller!.districts;
  await signInPhone(buyer, backend, { person: neighbour });
  await buyer.goto('/phone/');
  const { pictures, audioUrl } = postedItems(backend)[0]!;
  const loads = (path: string) => buyer.waitForResponse(response => response.url().endsWith(path) && response.ok());
  // The waits for the photo and the sound are set up before the click; a response that came before
  // its wait began would be missed.
  await Promise.all([loads(`/ex-lg/${pictures[0]!.imageName}`), loads(audioUrl!), buyer.getByText(NAME).click()]);
  await expect(buyer.getByLabel('Ảnh 1 trên 2')).toBeVisible();
  await expect(button(buyer, /giọng rao$/)).toBeVisible();
  await buyer.context().close();
});

test('a post survives a lost network at each step, a reload and a refusal', async ({ page, backend }) => {
  const { faults } = backend;
  await takePhotos(page, backend);
  // Aborted uploads never reach the backend, which is why the count of photo uploads at the end of
  // the test is still 2.
  await page.route(`**${PHOTO_UPLOAD}`, route => route.abort());
  await button(page, 'Xong').click();
  await answerAlert(page, 'Lỗi tải Hình ảnh', 'Xem lại');
  await fillForm(page);

  // The route goes before the reload, so the photos of the reopened draft can be uploaded.
  await page.unroute(`**${PHOTO_UPLOAD}`);
  await page.reload();
  await button(page, 'Đăng bán').click();
  await page.getByText('Tiếp tục đăng bài cũ').click();
  await expect(storedPhotos(page)).toHaveCount(2);
  await expect(field(page, 'Giá bán')).toHaveValue('1,250,000');
  await expect(field(page, 'Hãng giày')).toHaveValue('Biti’s');
  await expect(button(page, 'Nghe giọng rao')).toBeVisible();

  // The pitch is the first thing to fail here. Its alert stays open while the network returns and
  // the next two failures are prepared.
  faults.offline = true;
  await submit(page);
  await expect(page.getByText('Lỗi tải Âm thanh')).toBeVisible();
  faults.offline = false;

  // The three presses of 'Đăng lại' meet different ends: the first request is aborted in the
  // browser, the second is refused by the backend with code 403 inside an HTTP 200, and the third
  // succeeds because both faults were limited to one use.
  await page.route(`**${CREATE}`, route => route.abort(), { times: 1 });
  faults.set(`POST ${CREATE}`, { status: 200, responseCode: 403, times: 1 });
  await answerAlert(page, 'Lỗi tải Âm thanh', 'Đăng lại');
  await answerAlert(page, 'Lỗi đăng bài', 'Đăng lại');
  await answerAlert(page, 'Lỗi đăng bài', 'Đăng lại');
  await expect(page.getByText('Thành công!')).toBeVisible();

  // The item exists, so a restart before the screen has closed must find no draft.
  await page.reload();
  await button(page, 'Đăng bán').click();
  await expect(button(page, 'Chụp ảnh')).toBeVisible();
  // The expected array has one element, so a second item left by the repeated attempts would fail
  // here too.
  expect(postedItems(backend)).toMatchObject([{ audioUrl: expect.stringMatching(/^\/sounds\//) }]);
  expect(callsTo(backend, PHOTO_UPLOAD)).toHaveLength(2);
});
