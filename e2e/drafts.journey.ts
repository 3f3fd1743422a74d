/*
 * Covers half-written posts: the question whether to continue one, what starting a new one does to
 * it, and what happens when the answer to a post gets lost. Most tests store a draft before the
 * page opens, so that the app finds it at launch, and then head for the posting screen by one of
 * several ways. The last group lets the backend accept an item while the app sees an error, then
 * compares the prices on sale to tell a changed item from a second one.
 */
import type { Page } from '@playwright/test';

import type { Backend } from '../backend/core/backend';
import { welcomePromotion } from '../backend/features/promotions/samples';

import { button, expect, field, launchAddress, pressUntil, signInPhone, storeFields, test, text } from './phone';

test.describe.configure({ timeout: 60_000 });

const CREATE = '/private/product/sell-a-product';
const LONG_WAIT = { timeout: 15_000 };

/**
 * The price is text, as typed into the form, while the backend keeps it as the number 150_000. The
 * name is what finds the posted item again.
 */
const lamp = {
  name: 'Đèn bàn học',
  price: '150000',
  description: 'Còn sáng tốt',
  category: { id: 60001, name: 'Bàn ghế' },
};

/** Starts the app with a half-written post. */
async function startWithDraft(page: Page, backend: Backend, link?: string, isNewcomer?: boolean) {
  await signInPhone(page, backend, { person: backend.db.people[0], isNewcomer });
  await storeFields(page, 'PostProduct', { infoDescriptionPost: lamp });
  await page.goto(link ? launchAddress(link) : '/phone/');
}

/**
 * Needs the camera screen to be open. The delete button shows that the photo has been taken, so
 * the camera isn't closed without one.
 */
async function takeOnePhoto(page: Page) {
  await button(page, 'Chụp ảnh').click();
  await expect(button(page, 'Xoá ảnh 1')).toBeVisible();
  await button(page, 'Xong').click();
}

/**
 * Also sends the finished post: on the form, the last button of this name submits it.
 */
const pressOnTab = (page: Page) => button(page, 'Đăng bán').last().click();

/**
 * Each entry launches the app with the draft and stops where the question should appear. The loop
 * below turns the entries into tests with one shared check, so a new way in needs only a new
 * entry.
 */
const entries: [name: string, open: (page: Page, backend: Backend) => Promise<void>][] = [
  [
    'the home tab',
    async (page, backend) => {
      await startWithDraft(page, backend);
      await pressOnTab(page);
    },
  ],
  [
    "the home tab's first-use state",
    async (page, backend) => {
      await startWithDraft(page, backend, undefined, true);
      await pressOnTab(page);
    },
  ],
  [
    'a banner',
    async (page, backend) => {
      await page.emulateMedia({ reducedMotion: 'reduce' });
      // All events get the same action, so the result doesn't depend on what the chosen banner
      // held before.
      backend.db.events.forEach(event => (event.payload = { action: 'POST_SCREEN' }));
      await startWithDraft(page, backend);
      await page.getByRole('button', { name: 'Sự kiện 1 trên' }).click(LONG_WAIT);
    },
  ],
  [
    'a popup',
    async (page, backend) => {
      const payload = { action: 'POST_SCREEN' };
      // Spreading makes a new object and leaves the shared sample promotion as it was.
      backend.db.promotion = { ...welcomePromotion, button: { title: 'Bán thôi', payload } };
      await startWithDraft(page, backend);
      await button(page, 'Bán thôi').click(LONG_WAIT);
    },
  ],
  [
    'a buying request',
    async (page, backend) => {
      await startWithDraft(page, backend, 'morvani://app/gotoScreen?id=BoostSell');
      await button(page, 'Đóng').click();
      await button(page, 'Bán ngay').first().click();
    },
  ],
  [
    'a link to the camera',
    async (page, backend) => {
      // Here the camera comes first, and the question appears only after a photo has been taken.
      await startWithDraft(page, backend, 'morvani://app/gotoScreen?id=TakePhotos');
      await takeOnePhoto(page);
    },
  ],
];

for (const [name, open] of entries) {
  test(`${name} asks about a half-written post before another one takes its place`, async ({ page, backend }) => {
    await open(page, backend);
    await text(page, 'Tiếp tục đăng bài cũ').click();
    await expect(field(page, 'Tên mặt hàng')).toHaveValue(lamp.name);
  });
}

test('a half-written post stays until the new one has photos, and gives it nothing', async ({ page, backend }) => {
  await startWithDraft(page, backend, 'morvani://app/gotoScreen?id=BoostSell');
  await button(page, 'Đóng').click();
  const sell = button(page, 'Bán ngay').first();
  await sell.click();
  await text(page, 'Đăng mặt hàng mới').click();
  await expect(button(page, 'Chụp ảnh')).toBeVisible();
  // Leaving the camera without a photo must keep the old draft, so the next press has to bring up
  // the question again.
  await page.keyboard.press('Escape');

  await sell.click();
  await text(page, 'Đăng mặt hàng mới').click();
  await takeOnePhoto(page);
  // The photo has now started a new post, and the empty name shows that nothing was taken over
  // from the lamp.
  await expect(field(page, 'Tên mặt hàng')).toHaveValue('');
  await expect(button(page, /^Ảnh 1.*đã tải lên/)).toBeVisible();
});

test('a screen that a link opens takes the place of the question', async ({ page, backend }) => {
  await signInPhone(page, backend, { person: backend.db.people[0] });
  await page.goto('/');
  const phone = page.frameLocator('#phone');
  // Sends a link from the desk page to an app that is already running, unlike the launch links
  // above.
  const open = async (name: string) => {
    await page.getByLabel('Open a link on this phone').fill(`morvani://app/gotoScreen?id=${name}`);
    await page.getByRole('button', { name: 'Open' }).click();
  };
  await expect(button(phone, 'Đăng bán')).toBeVisible();
  await open('PostDescription');
  // Opening the description screen and going back is enough to leave a post for the question to
  // ask about.
  await button(phone, 'Quay lại').click();
  const question = phone.getByRole('dialog').getByText('Tiếp tục đăng bài cũ');
  await pressUntil(button(phone, 'Đăng bán'), question);

  await open('Terms');
  // A locator is looked up anew at each use, so `question` serves for the closed dialog here and
  // the reopened one below.
  await expect(question).toBeHidden();
  await button(phone, 'Quay lại').click();
  await button(phone, 'Đăng bán').click();
  await question.click();
  await expect(field(phone, 'Tên mặt hàng')).toBeVisible();
});

test.describe('an item whose answer was lost goes on sale once', () => {
  const postedPrices = ({ db }: Backend) => db.items.filter(({ name }) => name === lamp.name).map(({ price }) => price);

  test.beforeEach(async ({ page, backend }) => {
    await startWithDraft(page, backend);
    await pressOnTab(page);
    await text(page, 'Tiếp tục đăng bài cũ').click();
    await button(page, 'Thêm ảnh').click();
    await takeOnePhoto(page);
    await expect(button(page, /đã tải lên/)).toBeVisible();
    // Fetching passes the request to the backend, which puts the lamp on sale; aborting then hides
    // the answer from the app. The route applies once, so the next attempt gets through.
    await page.route(`**${CREATE}`, async route => void (await route.fetch(), await route.abort()), { times: 1 });
    await pressOnTab(page);
    await expect(page.getByRole('alertdialog', { name: 'Lỗi đăng bài' })).toBeVisible();
    expect(postedPrices(backend)).toEqual([150_000]);
  });

  test('when it is sent again', async ({ page, backend }) => {
    await button(page, 'Đăng lại').click();
    await expect(page.getByText('Thành công!')).toBeVisible();
    // A second lamp would make this [150000, 150000].
    expect(postedPrices(backend)).toEqual([150_000]);
  });

  test('when the draft is changed and posted after a restart', async ({ page, backend }) => {
    // The link between the draft and the item already on sale has to outlast the restart.
    await page.reload();
    await pressOnTab(page);
    await text(page, 'Tiếp tục đăng bài cũ').click();
    await field(page, 'Giá bán').fill('120000');
    await pressOnTab(page);
    await expect(page.getByText('Thành công!')).toBeVisible();
    // One price, and the new one: the item was changed, not posted a second time at 120000.
    expect(postedPrices(backend)).toEqual([120_000]);
  });
});
