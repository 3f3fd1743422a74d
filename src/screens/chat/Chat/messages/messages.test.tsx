/*
 * Renders single chat messages through the item component and checks what the user sees, which
 * requests go out and which screens open. Each test builds a message with show, presses buttons by
 * their label and then reads the fake backend, the toasts or the opened screens. The viewer is
 * always ME, and messages come from OTHER unless a test overrides the sender.
 */
import { screen } from '@testing-library/react-native';
import { Linking, Platform } from 'react-native';

import { ApiError, NO_INTERNET } from '@/models/ApiError';
import type { ChatImageItem, ChatMessage, ChatMessageType } from '@/models/chat/ChatMessage';
import * as apis from '@/services/chat/chatApis';
import { backend, goBack, openedScreens, press, renderScreen, toasts, wait } from '@/testing';

import { ChatContext, type ChatContextValue } from '../ChatContext';
import { ChatMessageItem } from '../ChatMessageItem';

const [ME, OTHER] = [7, 8];
/**
 * The general failure text, expected where a card hides the backend's own reason.
 */
const FAILED = 'Thao tác thất bại. Vui lòng thử lại!';
const onRetryPhotos = jest.fn();
const reloadAll = jest.fn();
/**
 * Only the context members these cards use are supplied, hence the cast.
 */
const chat = { selfInfo: { id: ME }, onRetryPhotos, reloadAll } as unknown as ChatContextValue;

/**
 * The extra fields are spread last, so they can replace any default, such as the sender or the
 * status.
 */
function show(messageType: ChatMessageType, detail?: object | null, fields?: ChatMessage) {
  const message = { id: 41, conversationId: 5, senderId: OTHER, messageType, detail, ...fields };
  return renderScreen(
    <ChatContext value={chat}>
      <ChatMessageItem message={message} />
    </ChatContext>,
  );
}

/**
 * Reads the labels of all buttons on screen, so a test can check presence and absence alike.
 */
const buttons = () => screen.queryAllByRole('button').map(button => button.props.accessibilityLabel);

describe('answers', () => {
  // Each pair holds the accept endpoint first and the reject endpoint second, as the test below
  // takes them apart in that order.
  const offer = [apis.acceptOfferApi, apis.rejectOfferApi] as const;
  const bid = [apis.acceptOfferBidApi, apis.rejectOfferBidApi] as const;
  const phone = [apis.acceptPhoneSharingApi, apis.rejectPhoneSharingApi] as const;
  const unlock = [apis.acceptUnlockConversationApi, apis.rejectUnlockConversationApi] as const;

  // Each row gives the message type, its status, the accept label, the endpoints, the exact
  // request body and the toast after a refusal. The two bid rows differ in autoReduce, which is
  // true for the seller's status and false for the buyer's. The phone row expects its id as text.
  test.each([
    ['OFFER', 'ACCEPT_REJECT_BUTTON', 'Đồng ý bán', offer, { chatMessageId: 41 }, FAILED],
    ['BID_OFFER', 'SELLER_GET_AN_OFFER_BID', 'Chấp nhận', bid, { chatMessageId: 41, autoReduce: true }, 'Hết hạn'],
    [
      'BID_OFFER',
      'BUYER_RECEIVED_OFFER_BID_ACTION',
      'Chấp nhận',
      bid,
      { chatMessageId: 41, autoReduce: false },
      'Hết hạn',
    ],
    ['PHONE_SHARING', 'ANSWER_PHONE_SHARING_RESPONSE', 'Chia sẻ', phone, { chatMessageId: '41' }, FAILED],
    ['REQUEST_UNLOCK_CONVERSATION', 'ACCEPT_REJECT_BUTTON', 'Chấp nhận', unlock, { conversationId: 5 }, FAILED],
  ] as const)(
    '%s in %s is sent once, and again after a refusal',
    async (kind, status, accept, endpoints, body, toast) => {
      // The pairs have different types, so they are treated as the offer pair to make one call
      // signature fit all rows.
      const [acceptApi, rejectApi] = endpoints as unknown as typeof offer;
      await show(kind, { status });
      await press(accept);
      // The second press comes while the first request is unanswered and must not send another.
      await press(accept);
      expect(backend.calls(acceptApi).map(call => call.body)).toEqual([body]);
      // A refusal arrives as a normal response with code 400. It must show one toast and reload at
      // once.
      await backend.lastCall(acceptApi).reply({ responseCode: 400, responseText: 'Hết hạn' });
      expect(toasts()).toEqual([toast]);
      expect(reloadAll).toHaveBeenCalledTimes(1);

      // The refusal has to release the buttons, or this second answer could not be sent.
      await press('Từ chối');
      expect(backend.lastCall(rejectApi).body).toEqual(body);
      await backend.lastCall(rejectApi).reply({ responseCode: 200 });
      // Still the one toast from the refusal, as success adds none.
      expect(toasts()).toHaveLength(1);

      // Without a socket the new copy must be fetched.
      await press([accept, 'Từ chối']);
      // After a successful answer both buttons are spent, so the counts stay at one request each.
      expect([backend.calls(acceptApi).length, backend.calls(rejectApi).length]).toEqual([1, 1]);
      await wait(3000);
      // The first reload followed the refusal, and the second comes only after the wait.
      expect(reloadAll).toHaveBeenCalledTimes(2);
    },
  );

  test("a lost response isn't reported as a refusal", async () => {
    await show('OFFER', { status: 'ACCEPT_REJECT_BUTTON' });
    await press('Đồng ý bán');
    // The request fails with an error here instead of getting a response, so the toast is the
    // connection message and not the general failure text.
    await backend.lastCall(apis.acceptOfferApi).reply(new ApiError(601, NO_INTERNET));
    expect(toasts()).toEqual([NO_INTERNET]);
  });

  test('a phone number cannot be refused while it is being shared, and a late failure is still reported', async () => {
    await show('PHONE_SHARING', { status: 'ANSWER_PHONE_SHARING_RESPONSE_NOT_VERIFY_PHONE_NUMBER' });
    await press('Chia sẻ');
    expect(screen.getByRole('button', { name: 'Từ chối' })).toBeDisabled();
    // Unmounts the card while the request is running; its failure must still reach the user.
    screen.rerender(<></>);
    await backend.lastCall(apis.acceptPhoneSharingApi).reply(new ApiError(400, 'Bạn chưa xác thực số điện thoại'));
    expect(toasts()).toEqual(['Bạn chưa xác thực số điện thoại']);
  });
});

// These types read optional data, so each is rendered with every kind of gap.
test.each<ChatMessageType>([
  'IMAGE',
  'SHARE_CONTACT',
  'OFFER',
  'BID_OFFER',
  'REQUEST_UNLOCK_CONVERSATION',
  'PHONE_SHARING',
  'INVOICE',
  'ORDER',
])('%s survives a missing detail, null fields and an unknown status', async kind => {
  const nulls = { statusName: null, fullname: null, amount: null, invoice: null, progressStep: null, price: null };
  // The four cases are no detail, a null detail, null fields without a status, and a status that
  // no card knows.
  for (const detail of [undefined, null, nulls, { status: 'EXPIRED' }]) {
    await show(kind, detail);
    // Catches the fallback text for a message that can't be shown, as well as empty values that
    // leak into the text.
    expect(screen.queryByText(/Không thể hiển thị|NaN|undefined|null/)).toBeNull();
    expect(buttons()).not.toContain('Từ chối');
    // Clears the screen, so that the next case isn't judged by what this one drew.
    screen.unmount();
  }
});

/**
 * The seller's id is the text '7' while ME is the number 7, so these tests also cover comparing
 * ids of different types.
 */
const invoice = {
  sellerId: '7',
  sellerName: 'Quân',
  buyerName: 'Hà',
  buyerPhone: '0900',
  buyerAddress: 'Quận 1',
  productThumb: 'http://a/b',
  price: 1500000,
};
/**
 * The receipt screen gets the whole invoice plus four values repeated under the names it reads.
 */
const receipt = { ...invoice, fullname: 'Hà', phonenumber: '0900', address: 'Quận 1', thumbImage: 'http://a/b' };
const openedReceipt = ['BiddingConfirmInformation', { receiptInfo: receipt, formStatusParam: 'REVIEW' }];

test.each([
  ['WAIT_SELLER_RESPONSE', true],
  ['ACCEPT_REJECT_BUTTON', false],
  ['ACCEPTED_OFFER', true],
  ['YOUR_OFFER_WAS_ACCEPTED', true],
  ['REJECTED_OFFER', false],
  ['YOUR_OFFER_WAS_REJECTED', false],
])('an offer in %s shows its receipt: %s', async (status, hasReceipt) => {
  await show('OFFER', { status, amount: 1499999.6, invoice });
  // The amount has to read as a whole number: 1499999.6 is shown as 1,500,000.
  expect(screen.getByText('1,500,000 đ')).toBeOnTheScreen();
  expect(buttons().includes('Xem biên nhận')).toBe(hasReceipt);
  if (hasReceipt) {
    await press('Xem biên nhận');
    expect(openedScreens()).toEqual([openedReceipt]);
  }
});

// The invoice has no buyerId, so the sellerId alone decides the wording. The first two rows
// address the seller, the last two the buyer.
test.each([
  [{}, 'Hà đã gửi biên nhận mặt hàng đến cho bạn'],
  [{ paid: true }, 'Hà đã hoàn tất thanh toán cho mặt hàng của bạn'],
  [{ sellerId: OTHER }, 'Bạn đã gửi biên nhận mặt hàng đến Quân'],
  [{ sellerId: OTHER, paid: true }, 'Bạn đã hoàn tất thanh toán mặt hàng Quân.'],
])('an invoice with %j reads "%s"', async (fields, sentence) => {
  await show('INVOICE', { ...invoice, ...fields });
  expect(screen.getByText(sentence)).toBeOnTheScreen();
  await press('Xem chi tiết');
  // The changed fields must travel on to the receipt too. The form status isn't compared here.
  expect(openedScreens()).toMatchObject([[openedReceipt[0], { receiptInfo: { ...receipt, ...fields } }]]);
});

describe('an order that waits for payment', () => {
  // The one combination of step, status and result for which a buyer is offered payment.
  const order = { id: 3, progressStep: { name: 'PURCHASE', status: 'DOING', result: 'NONE' } };

  test('lets the buyer pay', async () => {
    // The buyer's id is given as text on purpose, to match the numeric id of the viewer.
    await show('ORDER', { ...order, invoice: { buyerId: String(ME), sellerId: OTHER } });
    await press('Thanh toán ngay');
    // Returns to the chat before its other link is pressed.
    await goBack();
    await press('Xem chi tiết giao dịch');
    expect(openedScreens()).toEqual([
      ['InvoiceByOrder', { orderId: 3, editable: true }],
      ['OrderTransaction', { orderId: 3 }],
    ]);
  });

  test('offers the seller no payment, and leads nowhere without an id', async () => {
    // The link is still drawn without an id, but pressing it must open nothing.
    await show('ORDER', { ...order, id: undefined, invoice: { buyerId: OTHER, sellerId: ME } });
    expect(screen.queryByText('Thanh toán ngay')).toBeNull();
    await press('Xem chi tiết giao dịch');
    expect(openedScreens()).toEqual([]);
  });
});

describe('a shared number', () => {
  const openURL = jest.spyOn(Linking, 'openURL');
  const canOpenURL = jest.spyOn(Linking, 'canOpenURL');
  const opened = () => openURL.mock.calls.map(([url]) => url);
  // Set again before each test, because one of them replaces the canOpenURL answer with its own.
  beforeEach(() => {
    openURL.mockResolvedValue(true);
    canOpenURL.mockResolvedValue(true);
  });

  // A shared contact gets an empty message body, which iOS joins with an ampersand and other
  // platforms with a question mark. A number from a phone request gets no body at all.
  test.each([
    ['SHARE_CONTACT', { phoneNumber: '+84912345678' }, Platform.OS === 'ios' ? '&body=' : '?body='],
    ['PHONE_SHARING', { status: 'SEND_PHONE_NUMBER_OTHER', statusName: '+84912345678' }, ''],
  ] as const)('in %s is called, and texted once', async (kind, detail, query) => {
    await show(kind, detail);
    expect(screen.getByText('+84 912 345 678')).toBeOnTheScreen();
    await press('Gọi');
    await press('SMS');
    // The exact list also proves that a single SMS link was opened.
    expect(opened()).toEqual(['tel:+84912345678', `sms:+84912345678${query}`]);
  });

  test('falls back to "smsto:", adds nothing to the link and reports a phone that cannot call', async () => {
    // Only "smsto:" links can be opened here, so "tel:" and "sms:" are both turned down.
    canOpenURL.mockImplementation(async url => url.startsWith('smsto:'));
    await show('PHONE_SHARING', { status: 'SEND_PHONE_NUMBER_OTHER', statusName: '0912345678?body=OK' });
    await press('SMS');
    await press('Gọi');
    // The query that came with the number is dropped: '0912345678?body=OK' opens as just the
    // digits.
    expect(opened()).toEqual(['smsto:0912345678']);
    expect(toasts()).toEqual(['Morvani không hỗ trợ số điện thoại này.']);
  });

  test('has no buttons for its owner', async () => {
    // The sender is the viewer, so there is no one to call.
    await show('SHARE_CONTACT', { phoneNumber: '0912345678' }, { senderId: ME });
    expect(screen.queryByText('Gọi')).toBeNull();
  });
});

describe('photos', () => {
  // The failed positions count from one, like the file names: photos(5, 3, 4) makes the third and
  // fourth of five fail.
  const photos = (count: number, ...failed: number[]) =>
    Array.from({ length: count }, (_, index): ChatImageItem => ({
      uri: `file:///${index + 1}.jpg`,
      status: failed.includes(index + 1) ? 'FAILURE' : 'SUCCESS',
    }));

  test('the veil counts those that are not drawn and opens the gallery at the fourth', async () => {
    // Three of the six are drawn, which leaves 6 - 3 = 3 for the veil.
    const images = photos(6);
    await show('IMAGE', undefined, { images });
    expect(screen.getByText('+ 3')).toBeOnTheScreen();
    await press('Xem thêm 3 ảnh');
    expect(openedScreens()).toEqual([
      ['ImagesZoomViewer', { imageUrls: images.map(({ uri }) => uri), activeIndex: 3 }],
    ]);
  });

  // The rows cover a failed photo with a tile of its own, one hidden behind the veil, one on the
  // veiled tile plus one behind it, and a message that failed although none of its photos did.
  test.each([
    [photos(3, 3), 'SENT', 'Gửi lại ảnh 3'],
    [photos(5, 5), 'SENT', 'Gửi lại 1 ảnh'],
    [photos(5, 3, 4), 'ERROR', 'Gửi lại 2 ảnh'],
    [photos(1), 'ERROR', 'Lỗi, gửi lại'],
  ] as const)('a failure can be sent again (%#)', async (images, status, retry) => {
    await show('IMAGE', undefined, { images, status, senderId: ME });
    await press(retry);
    expect(onRetryPhotos).toHaveBeenCalledWith(expect.objectContaining({ images }));
    // A retry must not open the gallery as well.
    expect(openedScreens()).toEqual([]);
  });
});
