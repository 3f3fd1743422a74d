/*
 * Opens an item on the detail screen with a prepared backend answer, then drives the bottom bar by
 * its visible Vietnamese labels. A table checks which notice and buttons each item state gives,
 * and the later tests follow a press through its request to the toast, alert or screen that comes
 * out. Requests stay open until a test replies to them, so a test can act between the press and
 * the answer, for example by covering the screen.
 */
import { screen } from '@testing-library/react-native';
import { Share } from 'react-native';

import { ApiError } from '@/models/ApiError';
import type { ContentProductDetailModel } from '@/models/products';
import { blockInteractApi, getBlockingUsersApi } from '@/services/block/blockApis';
import { verifyLocaleFn } from '@/services/duskleaf/locale/verifyLocaleFn';
import {
  buyAProductApi,
  deleteASellingProductApi,
  didUserLikeProductApi,
  getProductDetail,
} from '@/services/product/productApis';
import {
  alerts,
  backend,
  coverScreen,
  goBack,
  openedScreens,
  press,
  routeNames,
  setState,
  toasts,
  wait,
  waitForSheet,
} from '@/testing';
import { itemAnswer, openItem, VIEWER_ID } from '@/testing/productDetail';
import { logEvent } from '@/utils/analytics';

jest.mock('@/services/duskleaf/locale/verifyLocaleFn');
jest.mock('@/utils/analytics');

type Fields = Partial<ContentProductDetailModel>;

const ASK = 'Chat với người bán';
/**
 * The text reaches the user for a refused deletion (as an alert) and a refused like (as a toast);
 * lifting a block and asking the question show wording of their own instead.
 */
const REFUSAL = { responseCode: 403, responseText: 'Không được phép' };
const visitor = { seller: { id: 3, fullname: 'Thu Hà', phoneNumber: '0900000003' } };
/**
 * Differs from the visitor's item in the seller's id alone, which makes the viewer the owner.
 */
const owner = { seller: { ...visitor.seller, id: VIEWER_ID } };

/**
 * The block flags default to false, but fields are spread after them. A row with isBlocked:
 * undefined therefore really replaces false with undefined rather than falling back to the
 * default.
 */
const answer = (fields?: Fields, viewer = visitor) =>
  itemAnswer({ isBlocked: false, blockedByOther: false, ...fields }, viewer);
const show = (fields?: Fields, viewer = visitor) => openItem(answer(fields, viewer));

/**
 * The filter in the table test keeps this order, so the expected lists have to follow it too,
 * whatever the order on the screen.
 */
const ACTIONS = ['Xoá', 'Chụp ngay', 'Bỏ chặn', 'Trả giá', ASK, 'Gọi điện', 'Chia sẻ'];

// Each row holds a title, the item's fields, the seller, the expected notice and the expected
// buttons. The rejected and blocked row pins the precedence: status 2 wins over the block, so no
// unblock button appears. A missing block state offers nothing, not even what an unblocked visitor
// would get.
test.each<[string, Fields, typeof visitor, string | undefined, string[]]>([
  ['rejected, for its owner', { statusId: 2, rejectedInfo: 'Ảnh mờ' }, owner, 'Ảnh mờ', ['Xoá']],
  ['rejected and blocked', { statusId: 2, isBlocked: true }, visitor, 'Mặt hàng vi phạm chính sách của Morvani', []],
  ['under review', { statusId: 1 }, owner, 'Mặt hàng đang trong quá trình kiểm duyệt', []],
  ['without proof', { statusId: 0 }, owner, 'Thiếu ảnh thực tế mặt hàng', ['Chụp ngay']],
  ['of a seller who blocked the viewer', { blockedByOther: true }, visitor, 'Bạn đã bị chặn bởi người dùng này.', []],
  ['withdrawn', { statusId: 5 }, visitor, undefined, ['Trả giá', ASK, 'Gọi điện', 'Chia sẻ']],
  ['without offers', { hideMakeAnOffer: true }, visitor, 'Chat', [ASK, 'Gọi điện', 'Chia sẻ']],
  ['on sale, for its owner', {}, owner, undefined, ['Chia sẻ']],
  ['sold', { statusId: 6 }, visitor, undefined, []],
  ['without a block state', { isBlocked: undefined }, visitor, undefined, []],
])('the bar of an item %s', async (_, fields, viewer, notice, actions) => {
  await show(fields, viewer);
  // Comparing the whole filtered list also proves that the other actions are absent, which a check
  // for each expected button would miss.
  expect(ACTIONS.filter(name => screen.queryByRole('button', { name }))).toEqual(actions);
  // An undefined notice means that the row makes no claim about the text, not that no text is
  // shown.
  if (notice) {
    expect(screen.getByText(notice)).toBeOnTheScreen();
  }
});

test('a refused deletion keeps the screen, and an accepted one leaves it', async () => {
  await show({ statusId: 2 }, owner);
  await press('Xoá');
  await backend.lastCall(deleteASellingProductApi).reply(REFUSAL);
  expect([alerts(), toasts()]).toEqual([[['Không được phép', undefined]], []]);

  // The second press works because the refusal left both the item and its button in place.
  await press('Xoá');
  await backend.lastCall(deleteASellingProductApi).reply();
  expect([toasts(), routeNames()]).toEqual([['Đã xoá!'], ['MainTabbar']]);
});

test('lifts a block once, even if the reload after it fails', async () => {
  await show({ isBlocked: true });
  const blocked = { blockUserId: 3, fullname: '', avatar: '', areaText: '' };
  // The list names seller 3, the same id as the visitor's seller, so the block still exists on the
  // backend for the first two presses.
  backend.on(getBlockingUsersApi, { dataArray: [blocked] });
  await press('Bỏ chặn');
  await backend.lastCall(blockInteractApi).reply(REFUSAL);
  // Must be set before the accepted reply, since the reload follows that reply. The unblock then
  // succeeds while the reload fails, and the success toast is still expected.
  backend.on(getProductDetail, new ApiError(601));
  await press('Bỏ chặn');
  await backend.lastCall(blockInteractApi).reply();
  expect(toasts()).toEqual(['Xảy ra lỗi. Vui lòng thử lại', 'Thao tác thành công!']);

  // The backend recovers and no longer lists the seller. The third press has to bring the chat
  // button back without another unblock request: the two bodies counted below come from the
  // refused press and the accepted one.
  backend.on(getProductDetail, answer());
  backend.on(getBlockingUsersApi, { dataArray: [] });
  await press('Bỏ chặn');
  expect(backend.calls(blockInteractApi).map(({ body }) => body.blockUserId)).toEqual([3, 3]);
  expect(screen.getByRole('button', { name: ASK })).toBeOnTheScreen();
});

test('every press asks the question, and a failure says so', async () => {
  await show();
  await press(ASK);
  await backend.lastCall(buyAProductApi).reply(REFUSAL);
  expect(toasts()).toEqual(['Gủi tin nhắn thất bại, vui lòng thử lại.']);

  await press(ASK);
  // The second press sends the full question again; the earlier failure doesn't turn it into a
  // plain opening of the chat.
  expect(backend.lastCall(buyAProductApi).body).toEqual({ productId: 7, firstMessage: 'Mặt hàng này còn không bạn?' });
  await backend.lastCall(buyAProductApi).reply({ data: { chatConversationId: 9 } });
  expect(openedScreens('push')).toEqual([['Chat', { inboxId: 9 }]]);
});

test('a question that is answered after the buyer has moved on opens no chat', async () => {
  await show();
  await press(ASK);
  expect(screen.getByRole('button', { name: ASK })).toBeBusy();
  // The screen is covered while the request is still open. The reply must then confirm with a
  // toast but push nothing over the screen that the buyer has gone to.
  await coverScreen();
  await backend.lastCall(buyAProductApi).reply({ data: { chatConversationId: 9 } });
  expect([openedScreens(), toasts()]).toEqual([[], ['Gửi tin nhắn thành công']]);
});

test('a question waits for the verification of the district', async () => {
  const home = { id: 12, shortName: 'Bình Thạnh', lat: 10.8, lng: 106.7, isCurrent: true, isVerified: false };
  jest.mocked(verifyLocaleFn).mockResolvedValue({ status: 'ok', data: { locale: { ...home, isVerified: true } } });
  // The district in use is saved but unverified, which is what makes the question wait. The mocked
  // service above answers with the same district as verified.
  setState({ MyProfile: { locales: [home], usingLocaleMode: 'SAVED_LOCALE' } });
  await show();
  await press(ASK);
  await waitForSheet();
  expect(backend.calls(buyAProductApi)).toHaveLength(0);

  // The question button isn't pressed again: the held question has to go out by itself after the
  // verification, and exactly once.
  await press('Xác thực ngay', { waitMs: 1200 });
  await wait(1500);
  expect(backend.calls(buyAProductApi)).toHaveLength(1);
  expect(logEvent).toHaveBeenCalledWith({ name: 'pd_detail_click_asking' });
});

test('an offer opens with its receipt, unless the user has left', async () => {
  await show();
  await press('Trả giá');
  const receiptInfo = expect.objectContaining({ productId: 7, sellerName: 'Thu Hà', sellerAvatar: '' });
  expect(openedScreens()).toEqual([
    ['MakeOffer', { productName: 'Ghế sofa', invoiceParams: { receiptInfo, formStatusParam: 'EDIT' } }],
  ]);

  // The first step back leaves the offer and returns to the item. The next press gets just 100 ms
  // before the user leaves the item as well, so the second of waiting shows that no late offer
  // screen opens.
  await goBack();
  await press('Trả giá', { waitMs: 100 });
  await goBack();
  await wait(1000);
  expect(routeNames()).toEqual(['MainTabbar']);
});

test('the heart changes only after the backend has agreed', async () => {
  await show({ favouriteCount: 4 });
  await press('Yêu thích, 4');
  await backend.lastCall(didUserLikeProductApi).reply(REFUSAL);
  expect(toasts()).toEqual(['Không được phép']);
  // Finding the button under its old label again proves that the refusal left the count at 4. Only
  // the accepted like turns it into 5.
  await press('Yêu thích, 4');
  await backend.lastCall(didUserLikeProductApi).reply();
  expect(screen.getByRole('button', { name: 'Bỏ yêu thích, 5' })).toBeOnTheScreen();
});

test.each([
  [undefined, 'Lỗi sản phẩm không tồn tại link để chia sẻ.'],
  ['https://morvani.test/p/7', 'Chia sẻ qua thất bại, vui lòng thử lại.'],
])('says why the link %s was not shared', async (dynamicLink, text) => {
  // Sharing is set to reject in both rows. The missing link still gives its own message, so the
  // two causes stay apart.
  jest.spyOn(Share, 'share').mockRejectedValue(new Error('No activity'));
  await show({ dynamicLink });
  await press('Chia sẻ');
  expect(toasts()).toEqual([text]);
});

test('plays each status message once, and shows an unclosed span as plain text', async () => {
  // The first message has spaces inside its markers, and the second mixes a single asterisk, which
  // must stay, with an opening marker that has no partner, which must vanish without making the
  // text bold.
  await show({ statusMessages: ['Có ** 12 ** lượt xem', '2*3 và **chưa đóng'] });
  expect(screen.getByText('12')).toHaveStyle({ fontWeight: '700' });
  // Native animations end within a frame here.
  const seen = new Set<string>();
  // Thirty steps of 16 ms are about half a second, far less than the four seconds that one message
  // takes on a device. This is enough only because the animations are cut short here.
  for (let frame = 0; frame < 30; frame++) {
    ['Có 12 lượt xem', '2*3 và chưa đóng'].forEach(text => screen.queryByText(text) && seen.add(text));
    await wait(16);
  }
  // A Set keeps insertion order, so this checks the sequence as well. It can't count repeats; the
  // last expectation shows that playing has stopped.
  expect([...seen]).toEqual(['Có 12 lượt xem', '2*3 và chưa đóng']);
  expect(screen.queryByText(/chưa đóng|12 lượt xem/)).toBeNull();
});
