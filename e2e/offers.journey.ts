/*
 * These tests follow offers and bids from the buyer's and the seller's side, on an item that
 * `addItem` puts into the backend. An offer runs through price, receipt and confirmation, and the
 * shared helpers cover the last two. Some states are written straight into the database or
 * triggered by backend functions, so that a test can begin in the middle of a story. The other
 * party acts through a second page or through direct backend calls.
 */
import type { Page } from '@playwright/test';

import { PRODUCT_STATUS } from '@/models/ProductStatus';
import type { SellingType } from '@/models/SellingType';

import type { Backend } from '../backend/core/backend';
import { callBackend } from '../backend/core/callBackend';
import type { Person } from '../backend/core/db';
import { endNow } from '../backend/features/bidding/ending';
import type { Auction } from '../backend/features/bidding/records';
import { openConversation } from '../backend/features/chat/conversations';
import { suggestPublicOffers } from '../backend/features/offers/invitation';

import { chatAddress } from './conversation';
import { button, callsTo, expect, field, launchAddress, leaveAndReturn, signInPhone, test } from './phone';

const OFFER_PATH = '/private/v0.9/product/make-an-offer';

function addItem({ db }: Backend, sellingType: SellingType) {
  // The first three people with an id above 10 take the roles. The cast assumes that at least
  // three exist.
  const [seller, buyer, rival] = db.people.filter(({ id }) => id > 10) as [Person, Person, Person];
  const sample = db.items.find(each => each.statusId === PRODUCT_STATUS.DANG_BAN && each.sellingType === 'PRIVATE')!;
  // A shallow copy of an item on sale, with its own id and seller. The object returned is the one
  // in the database, so a test that changes it changes what the app loads.
  const item = { ...sample, id: 90_000, sellerId: seller.id, sellingType, negotiable: true };
  db.items.push(item);
  return { item, seller, buyer, rival };
}

const launchWith = (page: Page, link: string) => page.goto(launchAddress(`morvani://${link}`));

async function fillReceipt(page: Page) {
  await field(page, 'Họ và tên người nhận').fill('Lê Thị Mai');
  await field(page, 'Địa chỉ nhận hàng').fill('12 Lê Lợi, Quận 1');
  await field(page, 'Số điện thoại người nhận').fill('0912345678');
  await button(page, 'Tiếp tục').click();
  // Stops at the confirmation view without confirming, which lets a test set up a failure in
  // between.
  await expect(page.getByText('Xác nhận thông tin')).toBeVisible();
}

/** Outlasts the double-tap lock of the button, which was "Tiếp tục" a moment ago. */
const confirmReceipt = (page: Page) => button(page, 'Xác nhận').click({ delay: 600 });

// Triples the time limit for the tests in this file.
test.slow();

test('a guest offers from the page: price, receipt, one offer, chat', async ({ page, backend }) => {
  const { item } = addItem(backend, 'PRIVATE');
  await signInPhone(page, backend);
  await launchWith(page, `product/${item.id}`);
  await button(page, 'Trả giá').click();
  // The text below is typed on the keyboard without naming a field, so the price field must
  // already have the focus.
  await expect(field(page, 'Giá bạn muốn trả')).toBeFocused();
  await page.keyboard.type('1250000');
  await expect(field(page, 'Giá bạn muốn trả')).toHaveValue('1,250,000');
  await button(page, 'Xác nhận').click();
  await fillReceipt(page);

  // Registered before confirming, and for one request only: the first receipt fails and the second
  // goes through.
  await page.route('**/submitInvoice', route => route.abort(), { times: 1 });
  await confirmReceipt(page);
  await expect(page.getByText('Lỗi internet, vui lòng kiểm tra kết nối')).toBeVisible();
  await button(page, 'Đóng').click();
  // The receipt is sent before the offer, so a failed receipt must leave no offer behind.
  expect(callsTo(backend, OFFER_PATH)).toEqual([]);

  await button(page, 'Xác nhận').dblclick();
  await button(page, 'Xem biên nhận').click();
  await expect(page.getByText('12 Lê Lợi, Quận 1').last()).toBeVisible();
  // The number was typed as 0912345678. The leading zero gives way to the country code.
  await expect(page.getByText('+84912345678').last()).toBeVisible();
  // One call despite the double click, and the amount is sent as a plain number without the
  // separators shown in the field.
  expect(callsTo(backend, OFFER_PATH).map(({ body }) => body)).toEqual([{ productId: item.id, amount: 1_250_000 }]);
});

test('a buyer offers from the chat and stays there', async ({ page, backend }) => {
  const { item, buyer, seller } = addItem(backend, 'PRIVATE');
  await signInPhone(page, backend, { person: buyer });
  // Creates the conversation in the database, so the test starts inside the chat.
  await page.goto(chatAddress(openConversation(backend.db, item, buyer.id)));
  await button(page, 'Trả giá').click();
  await field(page, 'Giá bạn muốn trả').fill('300000');
  await button(page, 'Xác Nhận').click();
  await fillReceipt(page);
  await confirmReceipt(page);
  await expect(page.getByText(`Đang chờ ${seller.fullname} phản hồi`)).toBeVisible();
  await expect(page.getByText('300,000 đ')).toBeVisible();
});

test('a seller switches to free bargaining and answers an offer', async ({ page, browser, backend }) => {
  const { item, seller } = addItem(backend, 'PRIVATE');
  await signInPhone(page, backend, { person: seller });
  // Granted before the page loads, so the app can register for push messages as it starts.
  await page.context().grantPermissions(['notifications']);
  await page.goto('/');
  const phone = page.frameLocator('#phone');
  // The invitation below is sent once the phone has registered, so there is a token to reach it
  // by.
  await expect.poll(() => backend.db.pushTokens.size, { timeout: 20_000 }).toBe(1);
  suggestPublicOffers(backend, item);
  await phone.getByText('Chưa gặp được giá ưng ý?').click();
  await phone.getByText('Tìm hiểu thêm về tính năng').click();
  await expect(phone.getByText('Cách hoạt động')).toBeVisible();
  await button(phone, 'Đóng').click();
  await button(phone, 'Kích hoạt').click();
  await expect(phone.getByText('Thao tác thành công')).toBeVisible();

  // A page opened from the browser gets its own context, so the buyer's session stays apart from
  // the seller's.
  const buyers = await browser.newPage();
  const guest = await signInPhone(buyers, backend);
  await launchWith(buyers, `product/${item.id}`);
  await expect(button(buyers, 'Danh sách trả giá')).toBeVisible();
  await button(buyers, 'Danh sách trả giá').click();
  await expect(buyers.getByText('Chưa có người trả giá', { exact: true })).toBeVisible();
  await button(buyers, 'Trả giá').click();
  await field(buyers, 'Giá bạn muốn trả').fill('900000');
  await button(buyers, 'Xác nhận').click();
  await fillReceipt(buyers);
  await confirmReceipt(buyers);
  await expect(button(buyers, 'Xem biên nhận')).toBeVisible();
  await button(buyers, 'Quay lại').click();
  await expect(buyers.getByText('Bạn đã trả giá mặt hàng này 900,000đ')).toBeVisible();
  await expect(buyers.getByText(guest.fullname!)).toBeVisible();
  // The contact button is for the seller, who presses it on the other page below.
  await expect(button(buyers, 'Liên hệ')).toBeHidden();
  await buyers.close();

  await launchWith(page, `product/${item.id}`);
  const summary = page.getByText('Có 1 người trả giá cho mặt hàng của bạn.');
  // Drags the sheet by its summary line: the pointer is put on it, pressed, moved up in ten small
  // steps and released. The steps give the drag intermediate positions to follow.
  await summary.hover();
  await page.mouse.down();
  await page.mouse.move(200, 150, { steps: 10 });
  await page.mouse.up();
  await button(page, 'Liên hệ').click();
  await expect(button(page, 'Đồng ý bán')).toBeVisible();
});

test('the lists follow an auction from its first bid to the win', async ({ page, backend }) => {
  const { item, buyer, rival } = addItem(backend, 'BIDDING');
  item.name = 'Đèn bàn cổ';
  // Started a second ago, so bidding is open at once, and the end is far enough away for the bids.
  // With a step of 10,000, a bid at 111,000 raises the shown price to 121,000, and the next one to
  // 131,000.
  const auction: Auction = {
    itemId: item.id,
    auctionType: 'STEP',
    startAt: new Date(Date.now() - 1000),
    endAt: new Date(Date.now() + 100_000),
    startPrice: 111_000,
    stepPrice: 10_000,
    floorPrice: 0,
    joinedBy: [buyer.id, rival.id],
    watchedBy: [buyer.id],
    bids: [],
  };
  backend.db.auctions.push(auction);
  // `currentPrice` is the price on display when the bid is made, so the calls must follow the
  // order of the prices.
  const bid = (person: Person, currentPrice: number) =>
    callBackend(backend, 'POST /private/bidding/bid', {
      token: backend.signIn(person),
      body: { productId: item.id, currentPrice },
    });

  await signInPhone(page, backend, { person: buyer });
  await launchWith(page, 'app/gotoScreen?id=BiddingListing');
  await expect(page.getByText('111,000 đ')).toBeVisible();
  // Waits until the buyer's screen listens to this auction. A bid made earlier could be missed,
  // and the new price would not appear.
  await expect.poll(() => backend.live.socketsIn(`auction:${item.id}`, buyer.id).length).toBe(1);
  await bid(rival, 111_000);
  await expect(page.getByText('121,000 đ')).toBeVisible();
  await bid(buyer, 121_000);
  await expect(page.getByText('131,000 đ')).toBeVisible();
  await expect(page.getByText('Bạn đang thắng đấu giá').first()).toBeVisible();
  await page.mouse.move(200, 500);
  await page.mouse.wheel(0, 900);

  await launchWith(page, 'app/gotoScreen?id=MyBiddingList');
  await expect(page.getByText('Bạn đang đấu thắng mặt hàng này.').first()).toBeVisible();
  // Ends the auction now, in place of waiting for its end time. The screen is then left and
  // entered again before the purchase is offered.
  endNow(backend, auction);
  await leaveAndReturn(page);
  await button(page, 'Mua ngay').first().click();
  await expect(button(page, 'Thanh toán ngay')).toBeVisible();
});
