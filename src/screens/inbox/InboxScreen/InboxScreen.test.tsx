/*
 * Tests the inbox screen from socket and requests through to visible rows. A fake backend holds
 * requests until a test replies, and a fake socket delivers live updates, so the tests control
 * their order. Most of them start with the open helper, which connects the socket, renders the
 * screen and answers the first page. Checks read row numbers off the screen and the calls that
 * reached the backend.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { ApiError } from '@/models/ApiError';
import type { ConversationItem } from '@/models/ConversationItem';
import { getChatInitializeDataApi } from '@/services/chat/chatApis';
import * as apis from '@/services/inbox/inboxApis';
import { InboxGetListRequestAction } from '@/state/InboxReducer/inboxList';
import {
  alertButtons,
  backend,
  coverScreen,
  dispatch,
  getState,
  goBack,
  openedScreens,
  perform,
  press,
  pressAlertButton,
  pullToRefresh,
  renderScreen,
  scrollToEnd,
  setAppState,
  setState,
  startWatchers,
  toasts,
  wait,
} from '@/testing';
import { fakeSocket } from '@/testing/socket';

import * as preview from '../parts/messagePreview';

import { InboxScreen } from './InboxScreen';

/**
 * The id is ten times the conversationId, so a request that uses the wrong one shows up: deletes
 * send 10 for row 1, and mutes send 1.
 */
const row = (id: number, fields?: Partial<ConversationItem>): ConversationItem => ({
  id: id * 10,
  conversationId: id,
  transactionType: 'BUY',
  title: `Người ${id}`,
  latestMessage: `Tin ${id}`,
  updatedAt: '2026-01-02T03:04:05.678Z',
  ...fields,
});

/**
 * Replies to the newest list request, so one must already be pending. Passing false for last says
 * that more pages follow.
 */
const answerPage = (dataArray: ConversationItem[], last = true) =>
  backend.lastCall(apis.getInboxListApi).reply({ dataArray, pageable: { limit: 150, offset: 0, last } });

/**
 * Watchers and socket start before the screen, so the first request and later live updates are
 * handled.
 */
async function open(rows: ConversationItem[], last = true) {
  startWatchers();
  await fakeSocket.open();
  await renderScreen(<InboxScreen />);
  await answerPage(rows, last);
}

/**
 * The prefix "Người " is six characters long, so "Người 12" gives 12. The result is in display
 * order.
 */
const titles = () => screen.queryAllByText(/^Người \d+$/).map(({ props }) => Number(props.children.slice(6)));
/**
 * The comma ends the number, so looking for row 1 doesn't also match row 10.
 */
const rowButton = (id: number) => screen.getByRole('button', { name: new RegExp(`^Người ${id},`) });
const chooseAction = (id: number, actionName: string) =>
  perform(() => fireEvent(rowButton(id), 'accessibilityAction', { nativeEvent: { actionName } }));

// The reloaded page still describes the row as it was before the mute. A second press must not act
// on that old value while the first request is pending, hence the single call. When that request
// fails, the chat's real setting is fetched, and its canNotification of false marks the row as
// muted.
test('a second press on the bell does not undo the first, also after the list has reloaded', async () => {
  await open([row(1)]);
  await chooseAction(1, 'mute');
  dispatch(InboxGetListRequestAction({ limit: 150, offset: 0 }));
  await wait();
  await answerPage([row(1)]);
  await chooseAction(1, 'mute');
  expect(backend.calls(apis.toggleMuteChatNotificationApi)).toHaveLength(1);

  await backend.lastCall(apis.toggleMuteChatNotificationApi).reply(new ApiError(500, 'Máy chủ gặp sự cố'));
  expect(toasts()).toEqual(['Đổi thông báo tin nhắn thất bại. Máy chủ gặp sự cố']);
  await backend.lastCall(getChatInitializeDataApi).reply({ data: { canNotification: false } });
  expect(rowButton(1)).toHaveAccessibleName(/đã tắt thông báo/);
});

test('each tab shows its share of one list, and the toggle counts and keeps its unread rows', async () => {
  backend.on(apis.getUnreadNumberOfConversationsApi, { data: { total: 3, buying: 1, selling: 0 } });
  // Rows 1 and 2 are for buying and row 3 for selling, while the ADMIN row appears only under all.
  // Row 2 is the one with unread messages.
  await open([
    row(1),
    row(2, { numberOfUnreadMessages: 2 }),
    row(3, { transactionType: 'SELL' }),
    row(4, { transactionType: 'ADMIN', productId: 9 }),
  ]);
  await wait(800);
  expect(titles()).toEqual([1, 2, 3, 4]);
  expect(screen.getByText('Xem 3 tin chưa đọc')).toBeOnTheScreen();
  await press(rowButton(4));
  await goBack();

  // The unread filter stays on across tabs: switching to selling shows the empty text, because row
  // 3 has nothing unread. Pressing the toggle again turns it off and brings row 3 back.
  await press('Bạn mua, có tin chưa đọc');
  expect(titles()).toEqual([1, 2]);
  await press('Xem 1 tin chưa đọc');
  expect(titles()).toEqual([2]);
  await press('Bạn bán');
  expect(screen.getByText('Đăng bán mặt hàng của bạn để hàng xóm hỏi mua nào.')).toBeOnTheScreen();
  await press('Xem 0 tin chưa đọc');
  await press(rowButton(3));

  // One request serves the three tabs, which filter the same rows. The ADMIN row opens a different
  // screen from the others, with its productId turned into a string.
  expect(backend.calls(apis.getInboxListApi)).toHaveLength(1);
  expect(openedScreens()).toEqual([
    ['NoReplyConversation', { conversationId: 4, productId: '9' }],
    ['Chat', { inboxId: 3 }],
  ]);
});

test('a live update redraws its own row alone among a thousand', async () => {
  await open(Array.from({ length: 1000 }, (_, index) => row(index + 1)));
  // Lets the list finish rendering its batches before the spy is set, so only drawing caused by
  // the update is counted.
  await wait(5000);
  const draw = jest.spyOn(preview, 'messagePreview');
  await fakeSocket.receive('ON_INBOX', { conversationId: 3, latestMessage: 'Mới' });
  // Row 3 moves to the top with its new text. A single preview call shows that the rows that
  // shifted were not drawn again.
  expect(titles().slice(0, 4)).toEqual([3, 1, 2, 4]);
  expect(draw.mock.calls).toEqual([['Mới']]);
  draw.mockRestore();
});

test('a confirmed delete removes the chosen row whatever has moved, and a refused one brings it back', async () => {
  await open([row(1), row(2)]);
  await chooseAction(1, 'delete');
  expect(alertButtons()).toEqual(['Chắn chắn xoá', 'Không']);
  // Row 5 arrives on top while the alert is open and pushes row 1 down. The delete must follow the
  // chosen row and not its position, leaving 5 and 2. The 403 then puts row 1 back in its old
  // place between them.
  await fakeSocket.receive('ON_INBOX', row(5));
  await pressAlertButton('Chắn chắn xoá');
  expect(titles()).toEqual([5, 2]);
  await backend.lastCall(apis.deleteABuyingConversationApi).reply({ responseCode: 403 });
  expect(titles()).toEqual([5, 1, 2]);

  // In the buying tab, cancelling for row 1 must leave nothing behind that affects the next
  // delete. Only row 2 is sent, as id 20; the earlier 10 comes from the refused delete.
  await press('Bạn mua');
  await chooseAction(1, 'delete');
  await press('Hủy bỏ');
  await chooseAction(2, 'delete');
  await press('Đồng ý');
  await chooseAction(1, 'mute');
  expect(backend.calls(apis.deleteABuyingConversationApi).map(({ body }) => body.id)).toEqual([10, 20]);
  expect(backend.lastCall(apis.toggleMuteChatNotificationApi).body).toEqual({ conversationId: 1 });
});

test('the selling tab pages through the whole inbox, and a failed page replaces the list', async () => {
  await open([row(1), row(2)], false);
  await press('Bạn bán');
  // The selling tab has no rows of its own yet, so it asks for the next page at once. The offset
  // counts the rows of the whole inbox: 2 after the first page, then 3 once the selling row has
  // arrived.
  expect(backend.lastCall(apis.getInboxListApi).query).toEqual({ limit: 150, offset: 2 });
  await answerPage([row(3, { transactionType: 'SELL' })], false);
  expect(titles()).toEqual([3]);

  await scrollToEnd();
  expect(backend.lastCall(apis.getInboxListApi).query).toEqual({ limit: 150, offset: 3 });
  // A failed later page clears the rows and offers a retry, which starts again from offset 0 and
  // not from 3.
  await backend.lastCall(apis.getInboxListApi).reply(new ApiError(601));
  expect(titles()).toEqual([]);
  await press('Tải lại');
  expect(backend.lastCall(apis.getInboxListApi).query).toEqual({ limit: 150, offset: 0 });
});

// Both events must ask only for changes since the newest known row, so lastRequestTime equals row
// 1's updatedAt. The changed row 2 lands on top, and the unread total is fetched again.
test.each([
  ['a reconnect', () => fakeSocket.connect()],
  ['a return to the foreground', () => setAppState('background', 'active')],
])('%s fetches the changed rows and the counts', async (_, happen) => {
  await open([row(1)]);
  await wait(800);
  backend.on(apis.getListConversationsByLastModifiedApi, { dataArray: [row(2)] });
  backend.on(apis.getUnreadNumberOfConversationsApi, { data: { total: 1 } });
  await happen();
  await wait(800);
  expect(backend.lastCall(apis.getListConversationsByLastModifiedApi).body.lastRequestTime).toBe(row(1).updatedAt);
  expect(titles()).toEqual([2, 1]);
  expect(getState().InboxReducer.unreadConversationNumbers.total).toBe(1);
});

test('a lost first page is asked for again when a message arrives and on the return to the inbox', async () => {
  startWatchers();
  await fakeSocket.open();
  // The failure of the last visit.
  await renderScreen(<InboxScreen />, {
    state: { InboxReducer: { status: 'FAILURE', params: { limit: 150, offset: 0 } } },
  });
  // Opening makes the first request. After it fails, two messages cause just one more, because the
  // second arrives while that one is pending. Another failure alone starts nothing.
  const pages = () => backend.calls(apis.getInboxListApi);
  expect(pages()).toHaveLength(1);
  const fail = (status: number) => pages().at(-1)!.reply(new ApiError(status));
  await fail(500);
  await fakeSocket.receive('ON_INBOX', row(1));
  await fakeSocket.receive('ON_INBOX', row(2));
  expect(pages()).toHaveLength(2);
  await fail(500);
  expect(pages()).toHaveLength(2);

  // Returning to the inbox makes the third request, which succeeds. The pull makes the fourth, and
  // after its 403 neither a message nor a return asks again.
  await coverScreen();
  await goBack();
  expect(pages()).toHaveLength(3);
  await answerPage([row(2), row(1)]);
  expect(titles()).toEqual([2, 1]);

  await pullToRefresh();
  await fail(403);
  await fakeSocket.receive('ON_INBOX', row(3));
  await coverScreen();
  await goBack();
  expect(pages()).toHaveLength(4);
});

// A new session token must empty the list at once, before the new rows arrive, so one account
// never sees another's conversations.
test("a guest's rows give way to the account's after signing in", async () => {
  await open([row(1)]);
  setState({ AuthPersistent: { session: { token: 'another' } } });
  await wait();
  expect(titles()).toEqual([]);
  await answerPage([row(2)]);
  expect(titles()).toEqual([2]);
});
