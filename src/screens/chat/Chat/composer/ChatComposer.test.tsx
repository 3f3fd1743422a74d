/*
 * Tests the composer through the rendered screen, with faked chat contexts, a mocked gallery and a
 * scripted backend. Most cases choose a header, since the conversation status, the item and the
 * other user's details decide which tools appear. Requests are then answered by hand, so that the
 * toasts, the reloads and the kept text can be checked after success as well as refusal.
 */
import { screen } from '@testing-library/react-native';

import type { ChatHeaderInfo } from '@/models/chat/ChatHeaderInfo';
import {
  requestSharePhoneNumberApi,
  requestUnlockAConversationApi,
  sharePhoneNumberApi,
} from '@/services/chat/chatApis';
import { getProductDetail, makeAnOfferApi } from '@/services/product/productApis';
import { LoginSuccessAction } from '@/state/Login/actions';
import {
  backend,
  dispatch,
  goBack,
  paramsOf,
  perform,
  press,
  renderScreen,
  routeNames,
  toasts,
  typeText,
  wait,
  waitForSheet,
} from '@/testing';
import { openGalleryHandle } from '@/utils/functional/photos';

import { ChatContext, type ChatContextValue, ChatHeaderContext } from '../ChatContext';

import { ChatComposer } from './ChatComposer';

// The gallery does nothing by itself here. It records its arguments, and a test runs the recorded
// callback to play the user's choice.
jest.mock('@/utils/functional/photos');

const FIELD = 'Viết tin nhắn...';
const TOOLTIP = 'Bấm mở khoá gửi yêu cầu.';
/**
 * One set of mocks serves the whole file, so a count such as that of `reloadAll` is right only
 * while no earlier test has left calls on it.
 */
const [onSendText, onSendPhotos, reloadAll] = [jest.fn(), jest.fn(), jest.fn()];
/**
 * The cast allows a partial context. User 7 is not the item's seller, who is 8, so a test starts
 * as the buyer unless its header says otherwise.
 */
const chat = {
  conversationId: 5,
  selfInfo: { id: 7 },
  onSendText,
  onSendPhotos,
  reloadAll,
} as unknown as ChatContextValue;
/**
 * Meets every condition for an offer: negotiable, on sale, sold by somebody else and not an
 * auction. A case can then break one of them alone.
 */
const item = {
  id: 3,
  productName: 'Quạt đứng',
  sellerId: 8,
  statusId: 3,
  negotiable: true,
  sellingType: 'PRIVATE',
} as const;

/**
 * The header is spread last, so a case's own `productInfo` replaces the item as a whole. Being
 * apart from `show`, it can also be passed to `rerender`, which changes the header without losing
 * the component's state.
 */
const composer = (header: ChatHeaderInfo) => (
  <ChatContext value={chat}>
    <ChatHeaderContext value={{ productInfo: item, ...header }}>
      <ChatComposer />
    </ChatHeaderContext>
  </ChatContext>
);
const show = (header: ChatHeaderInfo = {}) => renderScreen(composer(header));
/**
 * Labels in the order of the screen. The last button is the send button, which stands after the
 * tools, so it is cut off.
 */
const tools = () =>
  screen
    .getAllByRole('button')
    .map(button => button.props.accessibilityLabel)
    .slice(0, -1);

test('a text goes out as typed, and stays in the field when it is refused', async () => {
  await show();
  // Spaces and line breaks alone count as empty for the button.
  typeText(FIELD, ' \n');
  expect(screen.getByRole('button', { name: 'Gửi' })).toBeDisabled();

  typeText(FIELD, ' Còn không? ');
  // The first press is refused and must leave the text, the second is accepted and must clear it.
  // The spaces around the text are sent along.
  onSendText.mockReturnValueOnce(false).mockReturnValueOnce(true);
  await press('Gửi');
  expect(screen.getByLabelText(FIELD)).toHaveDisplayValue(/Còn không/);
  await press('Gửi');
  expect(screen.getByLabelText(FIELD)).toHaveDisplayValue('');
  expect(onSendText).toHaveBeenLastCalledWith(' Còn không? ');

  // Typing has folded the tools. They are still mounted but not displayed, so the role query
  // leaves them out.
  expect(tools()).toEqual(['Hiện công cụ']);
  await press('Hiện công cụ');
  expect(tools()).toContain('Gửi ảnh');
});

test('a text that its writer has left unsent comes back to him only', async () => {
  dispatch(LoginSuccessAction({ token: 'Lan' }));
  await show();
  typeText(FIELD, 'Chiều mai mình');
  screen.unmount();

  await show();
  expect(screen.getByLabelText(FIELD)).toHaveDisplayValue('Chiều mai mình');
  // The user changes while the field still holds the first one's text. Unmounting after that must
  // not hand the text to the second user.
  dispatch(LoginSuccessAction({ token: 'Minh' }));
  screen.unmount();
  await show();
  expect(screen.getByLabelText(FIELD)).toHaveDisplayValue('');
});

// Each row changes one thing about the default header. The expected labels are compared in order,
// and an empty list of extras matters too: a reopened conversation offers the lock button and
// nothing else.
test.each<[string, ChatHeaderInfo, string[]]>([
  ['a buyer', {}, ['Trả giá', 'Gửi ảnh', 'Số điện thoại']],
  ['the seller', { productInfo: { ...item, sellerId: 7 } }, ['Gửi ảnh', 'Số điện thoại']],
  ['an auction', { productInfo: { ...item, sellingType: 'BIDDING' } }, ['Gửi ảnh', 'Số điện thoại']],
  ['a fixed price', { productInfo: { ...item, negotiable: false } }, ['Gửi ảnh', 'Số điện thoại']],
  ['a sold item', { productInfo: { ...item, statusId: 4 } }, ['Gửi ảnh', 'Số điện thoại']],
  ['a known phone number', { opponentInfo: { phoneNumber: '0900000001' } }, ['Trả giá', 'Gửi ảnh']],
  ['a reopened conversation', { conversationStatus: 'REOPEN' }, ['Khoá cuộc trò chuyện']],
])('the tools for %s', async (_, header, expected) => {
  await show(header);
  expect(tools()).toEqual(expected);
});

test('picked photos go out as one message, and a double press opens one picker', async () => {
  await show();
  await press('Gửi ảnh');
  // Falls within the photo button's press interval, so no second picker may open.
  await press('Gửi ảnh');
  expect(jest.mocked(openGalleryHandle).mock.calls).toEqual([[expect.any(Function), { limit: 8, asPicked: true }]]);
  const picked = [{ path: 'a.jpg' }, { path: 'b.jpg' }];
  // The composer ignores the first argument and sends the second. Both photos must arrive in a
  // single call.
  jest.mocked(openGalleryHandle).mock.lastCall![0]([], picked as never);
  expect(onSendPhotos.mock.calls).toEqual([[picked]]);
});

test('a locked conversation points at the unlock button once by itself, and after a tap on the field', async () => {
  await show({ conversationStatus: 'LOCK' });
  await wait(1000);
  expect(screen.getByText(TOOLTIP)).toBeOnTheScreen();
  // Lasts as long as the tooltip stays up, so the later check for its absence starts from a hidden
  // one.
  await wait(2000);

  // Leaves the lock and returns to it on the same mounted component, which remembers that it has
  // already given its hint.
  screen.rerender(composer({ conversationStatus: 'REOPEN' }));
  screen.rerender(composer({ conversationStatus: 'LOCK' }));
  await wait(1000);
  expect(screen.queryByText(TOOLTIP)).toBeNull();
  await press('Cuộc trò chuyện đang bị khoá');
  expect(screen.getByText(TOOLTIP)).toBeOnTheScreen();
});

test('nothing points at the unlock button while a request waits for its answer', async () => {
  await show({ conversationStatus: 'ASKING_TO_UNLOCK' });
  await wait(1000);
  await press('Cuộc trò chuyện đang bị khoá');
  expect(screen.queryByText(TOOLTIP)).toBeNull();
  expect(toasts()).toEqual(['Yêu cầu mở khoá đang chờ trả lời']);

  // The pending state did not use up the automatic hint, so it still comes once the status turns
  // to a plain lock.
  screen.rerender(composer({ conversationStatus: 'LOCK' }));
  await wait(1000);
  expect(screen.getByText(TOOLTIP)).toBeOnTheScreen();
});

test('an unlock request needs a reason and keeps it after a refusal', async () => {
  await show({ conversationStatus: 'LOCK' });
  await press('Yêu cầu mở khoá');
  await waitForSheet();
  typeText('Lý do mở khoá', '  ');
  expect(screen.getByRole('button', { name: 'Gửi yêu cầu' })).toBeDisabled();

  typeText('Lý do mở khoá', ' Vẫn muốn mua ');
  await press('Gửi yêu cầu');
  await backend.lastCall(requestUnlockAConversationApi).reply({ responseCode: 400 });
  expect(toasts()).toEqual(['Xảy ra lỗi. Vui lòng thử lại.']);
  expect(reloadAll).not.toHaveBeenCalled();

  // Nothing is typed again before this press, so the request can succeed only with the reason that
  // was kept.
  await press('Gửi yêu cầu');
  const call = backend.lastCall(requestUnlockAConversationApi);
  await call.reply();
  expect(call.body).toEqual({ conversationId: 5, unlockMessage: ' Vẫn muốn mua ' });
  expect(reloadAll).toHaveBeenCalledTimes(1);
});

test('somebody without a phone number reads why it cannot be shared', async () => {
  await show();
  await press('Số điện thoại');
  await waitForSheet();
  await press('Chia sẻ số điện thoại của bạn');
  await wait(600);
  const responseText = 'Bạn chưa xác thực số điện thoại';
  // The server's own text must win over the general failure message.
  await backend.lastCall(sharePhoneNumberApi).reply({ responseCode: 400, responseText });
  expect(toasts()).toEqual([responseText]);
});

test('a failed phone number request is reported, even after typing has folded the tools', async () => {
  await show();
  await press('Số điện thoại');
  await waitForSheet();
  await press('Gửi yêu cầu chia sẻ số điện thoại.');
  await wait(600);
  // Folds the tools while the request is running. Were they unmounted instead, the failure could
  // go unreported.
  typeText(FIELD, 'A');
  await backend.lastCall(requestSharePhoneNumberApi).reply({ responseCode: 400 });
  expect(toasts()).toEqual(['Xảy ra lỗi. Vui lòng thử lại.']);
});

describe('an offer', () => {
  // Takes the callback from the price screen, then goes back before calling it, because the offer
  // button opens the receipt only while the chat is the current screen.
  async function enterPrice() {
    await show();
    await press('Trả giá');
    const { onOfferPress } = paramsOf('MorvaniChatContentOffer');
    await goBack();
    await perform(() => void onOfferPress(150_000));
  }

  test('is sent only once the receipt is confirmed', async () => {
    backend.on(getProductDetail, { data: { product: { id: 3 }, seller: { fullname: 'Thu Hà' } } as never });
    await enterPrice();
    const { receiptInfo, onFinishInvoiceForMakeOffer } = paramsOf('BiddingConfirmInformation');
    expect(receiptInfo).toMatchObject({ productId: 3, price: 150_000, sellerName: 'Thu Hà', thumbImage: '' });
    // Opening the receipt must not have sent anything yet.
    expect(backend.calls(makeAnOfferApi)).toEqual([]);

    const offer = onFinishInvoiceForMakeOffer!();
    // Marks the rejection as handled at once. It happens during the reply below, before the last
    // line gets to expect it.
    offer.catch(() => undefined);
    await wait();
    expect(backend.lastCall(makeAnOfferApi).body).toEqual({ productId: 3, amount: 150_000 });
    await backend.lastCall(makeAnOfferApi).reply({ responseCode: 400, responseText: 'Mặt hàng đã bán' });
    await expect(offer).rejects.toThrow('Mặt hàng đã bán');
  });

  test('stops when the item comes without its seller', async () => {
    // Without a seller no receipt can be built, so the flow ends in a toast and not in a
    // half-empty form.
    backend.on(getProductDetail, { data: { product: { id: 3 } } as never });
    await enterPrice();
    expect(toasts()).toEqual(['Xảy ra lỗi vui lòng thử lại.']);
    expect(routeNames()).not.toContain('BiddingConfirmInformation');
  });
});
