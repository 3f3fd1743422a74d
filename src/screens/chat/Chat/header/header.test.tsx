/*
 * Checks the chat header's actions and item bar as a user meets them. Each test renders one part
 * inside hand-made chat contexts, presses texts, and looks at the requests, toasts, opened
 * screens, visible texts or stored inbox row that follow. A request to the simulated backend can
 * stay open until the test replies to it, which lets a test press again while the first request is
 * still running.
 */
import { screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Linking } from 'react-native';

import { ApiError, NO_INTERNET } from '@/models/ApiError';
import type { ChatHeaderInfo } from '@/models/chat/ChatHeaderInfo';
import { blockInteractApi, getBlockingUsersApi } from '@/services/block/blockApis';
import { getChatInitializeDataApi } from '@/services/chat/chatApis';
import { toggleMuteChatNotificationApi } from '@/services/inbox/inboxApis';
import { backend, getState, openedScreens, press, renderScreen, setState, toasts, waitForSheet } from '@/testing';

import { ChatContext, type ChatContextValue, ChatHeaderContext, NO_HEADER } from '../ChatContext';

import { ChatHeaderActions } from './ChatHeaderActions';
import { ChatProductBar } from './ChatProductBar';

/**
 * Which of the two is the item's sellerId decides the side from which the item bar is seen.
 */
const [ME, OTHER] = [7, 8];
const reloadInitialize = jest.fn();
/**
 * The cast admits a partial context with just the fields that these tests supply.
 */
const chat = { conversationId: 5, selfInfo: { id: ME }, reloadInitialize } as unknown as ChatContextValue;

const show = (part: ReactElement, header: ChatHeaderInfo) =>
  renderScreen(
    <ChatContext value={chat}>
      <ChatHeaderContext value={header}>{part}</ChatHeaderContext>
    </ChatContext>,
  );

describe('the actions', () => {
  test.each([
    ['Tắt thông báo tin nhắn này', toggleMuteChatNotificationApi.path, { conversationId: 5 }],
    ['Chặn người dùng này', blockInteractApi.path, { blockUserId: OTHER }],
  ])('"%s" ignores presses while it runs, and can be repeated after a refusal', async (title, path, body) => {
    backend.on(getBlockingUsersApi, { dataArray: [] });
    await show(<ChatHeaderActions />, { canNotification: true, opponentInfo: { id: OTHER } });
    await press('Tuỳ chọn');
    await waitForSheet();
    await press(title);
    // The first request is still unanswered here, so this second press must not send another.
    await press(title);
    expect(backend.calls(path).map(call => call.body)).toEqual([body]);
    await backend.lastCall(path).reply({ responseCode: 400 });
    expect(toasts()).toEqual(['Xảy ra lỗi. Vui lòng thử lại.']);
    expect(reloadInitialize).not.toHaveBeenCalled();

    // The refusal must have ended the running state, or this press would send nothing and there
    // would be no new request to answer.
    await press(title);
    await backend.lastCall(path).reply();
    expect(reloadInitialize).toHaveBeenCalledTimes(1);
  });

  test("muting changes the conversation's inbox row", async () => {
    // The row's own id is 51, so it has to be found by its conversationId, 5.
    setState({ InboxReducer: { list: [{ id: 51, conversationId: 5, canNotification: false }] } });
    backend.on(toggleMuteChatNotificationApi, { data: { conversationId: 5, canNotification: true } });
    await show(<ChatHeaderActions />, {});
    await press('Tuỳ chọn');
    await waitForSheet();
    await press('Mở thông báo tin nhắn này');
    expect(getState().InboxReducer.list[0]!.canNotification).toBe(true);
  });

  test('a mute whose response was lost is not undone by the next press', async () => {
    await show(<ChatHeaderActions />, { canNotification: true });
    await press('Tuỳ chọn');
    await waitForSheet();
    await press('Tắt thông báo tin nhắn này');
    // The server may have stored the change although its answer never came. The request names just
    // the conversation and not the wanted value, so sending it again could switch notifications
    // back on.
    await backend.lastCall(toggleMuteChatNotificationApi).reply(new ApiError(601, NO_INTERNET));
    await press('Tắt thông báo tin nhắn này');
    expect(backend.calls(toggleMuteChatNotificationApi)).toHaveLength(1);

    // The number of reload requests is left open; each is answered with the state that the server
    // holds, which is muted.
    for (const { reply } of backend.calls(getChatInitializeDataApi)) {
      await reply({ data: { canNotification: false } });
    }
    // The reloaded state already is what the second press wanted, so no second toggle goes out and
    // the title changes.
    expect(backend.calls(toggleMuteChatNotificationApi)).toHaveLength(1);
    expect(screen.getByText('Mở thông báo tin nhắn này')).toBeOnTheScreen();
  });

  test('no action can be chosen before the header has loaded', async () => {
    await show(<ChatHeaderActions />, NO_HEADER);
    await press('Tuỳ chọn');
    await waitForSheet();
    // The pattern covers both wordings, since the mute state isn't known yet.
    await press([/thông báo tin nhắn này$/, 'Chặn người dùng này']);
    expect(backend.calls()).toEqual([]);
  });

  test('a phone that can neither call nor text says so', async () => {
    jest.spyOn(Linking, 'canOpenURL').mockResolvedValue(false);
    await show(<ChatHeaderActions />, { opponentInfo: { id: OTHER, phoneNumber: '0900000008' } });
    await press('Gọi điện');
    await press('SMS');
    // The phone is asked once for each scheme, and each refusal gives its own toast.
    expect(jest.mocked(Linking.canOpenURL).mock.calls).toEqual([['tel:0900000008'], ['sms:0900000008']]);
    expect(toasts()).toEqual(Array(2).fill('Xảy ra lỗi. Vui lòng thử lại'));
  });
});

describe('the item bar', () => {
  // Seen by its seller and still on sale, so unchanged it leads to 'Đã bán'. The other rows change
  // a field to reach the remaining cases.
  const item = { id: 3, productName: 'Quạt đứng', sellerId: ME, statusId: 3, sellingType: 'PRIVATE' } as const;
  const order = { id: 9, payNow: true };
  const details = ['OrderTransaction', { orderId: 9 }];

  // The order has payNow in the seller rows too, which shows that a seller isn't sent to the
  // payment.
  test.each([
    ['Đã bán', {}, order, ['MySellingMarkAsSold', { productId: 3 }]],
    ['Chi tiết', { sellingType: 'BIDDING' }, order, details],
    ['Chi tiết', { statusId: 4 }, order, details],
    ['Chi tiết', { sellerId: OTHER }, { id: 9 }, details],
    ['Thanh toán', { sellerId: OTHER }, order, ['InvoiceByOrder', { orderId: 9, editable: true }]],
  ] as const)('offers "%s" for %j and the order %j', async (title, change, orderInfo, route) => {
    await show(<ChatProductBar />, { productInfo: { ...item, ...change }, orderInfo });
    await press(title);
    expect(openedScreens()).toEqual([route]);
  });

  test.each([
    [{ price: 0 }, '0K'],
    [{ price: 5000, sellingType: 'PUBLIC_OFFER' }, 'Trả giá tự do'],
  ] as const)('shows a buyer %j as "%s", without an action', async (change, line) => {
    await show(<ChatProductBar />, { productInfo: { ...item, sellerId: OTHER, ...change } });
    // getByRole fails when several elements match, so finding one button also proves that there is
    // no action button. Its content is the price line and the name joined, such as '0KQuạt đứng'.
    expect(screen.getByRole('button')).toHaveTextContent(`${line}Quạt đứng`);
  });
});
