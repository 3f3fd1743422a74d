/*
 * Drives the whole chat screen against a faked backend and socket, and checks what the user sees
 * together with what goes out. Before each test the default answers are set and the socket is
 * opened; `open` then renders the screen for a signed-in user. From there a test pushes socket
 * events, acknowledges sent messages or settles promises that it has held back, and the order of
 * these steps is usually the very thing under test.
 */
import { screen } from '@testing-library/react-native';

import { ApiError } from '@/models/ApiError';
import type { ChatHeaderInfo } from '@/models/chat/ChatHeaderInfo';
import type { ChatMessage } from '@/models/chat/ChatMessage';
import type { RouteId } from '@/models/routes/RouteId';
import { uploadFiles } from '@/platform/fileUpload/fileUpload';
import { shrinkForUpload } from '@/platform/photos/photos';
import { blockInteractApi, getBlockingUsersApi } from '@/services/block/blockApis';
import { getChatHistoryApi, getChatInitializeDataApi } from '@/services/chat/chatApis';
import { InboxChangeAllBlockIconStatusAction } from '@/state/InboxReducer/actions';
import { initState } from '@/state/MyProfile/reducer';
import { PushMessageToQueueAction } from '@/state/Socket/actions';
import {
  backend,
  deferred,
  dispatch,
  dispatched,
  goBack,
  navigate,
  openedScreens,
  perform,
  press,
  renderScreen,
  routeNames,
  setState,
  startWatchers,
  storedPhoto,
  toasts,
  typeText,
  wait,
} from '@/testing';
import { fakeSocket } from '@/testing/socket';
import { NavigationServices } from '@/utils/NavigationServices';

import { Chat } from './Chat';

jest.mock('@/platform/fileUpload/fileUpload');
jest.mock('@/platform/permissions/permissions', () => ({
  ...jest.requireActual('@/platform/permissions/permissions'),
  checkPermission: async () => 'granted',
  requestPermission: async () => 'granted',
}));
// Keeps the real module except for the picker, which returns one large photo at once, and the
// shrinking, whose result and timing a test sets itself.
jest.mock('@/platform/photos/photos', () => ({
  ...jest.requireActual('@/platform/photos/photos'),
  pickPhotos: async () => [{ uri: 'file:///large.jpg', width: 4000, height: 3000 }],
  shrinkForUpload: jest.fn(),
}));
// `jest.mock` is hoisted above the imports, so the factory has to require what it needs.
jest.mock('expo-crypto', () => ({ randomUUID: require('node:crypto').randomUUID }));

const [ME, OTHER, CONVERSATION] = [1, 2, 7];
const me = { ...initState.userProfile, id: ME };
const FIELD = 'Viết tin nhắn...';

/**
 * A text from the other user unless `more` says otherwise: it is spread last and overrides any
 * field.
 */
const message = (id: number, more?: ChatMessage): ChatMessage => ({
  id,
  conversationId: CONVERSATION,
  messageType: 'TEXT',
  text: `Tin ${id}`,
  senderId: OTHER,
  createdAt: new Date().toISOString(),
  ...more,
});

let history: ChatMessage[];
let header: ChatHeaderInfo;

beforeEach(async () => {
  history = [message(1)];
  header = { opponentInfo: { id: OTHER, fullname: 'Lan' } };
  // The answers are functions, so each request reads `history` and `header` as they are then. A
  // test can replace either one before or after the screen has opened.
  backend.on(getChatHistoryApi, () => ({ dataArray: history, pageable: { limit: 20, offset: 0, last: true } }));
  backend.on(getChatInitializeDataApi, () => ({ data: header }));
  startWatchers();
  await fakeSocket.open();
});

async function open(inboxId: RouteId = CONVERSATION) {
  await renderScreen(<Chat />, {
    name: 'Chat',
    params: { inboxId },
    state: { MyProfile: { userProfile: me } },
  });
  await wait(500);
}

async function send(text: string) {
  typeText(FIELD, text);
  await press('Gửi');
}

const sent = () => fakeSocket.emitted('NEW_TEXT_MESSAGE', 'NEW_IMAGE_MESSAGE');
/**
 * Counts the first load too, so one reload makes 2.
 */
const headerCalls = () => backend.calls(getChatInitializeDataApi).length;

test('a text shows at once, stays while the conversation is closed, and shows once when it is sent', async () => {
  // The route may hold the id as a string, but the payload below must hold the number 7.
  await open(String(CONVERSATION));
  await send(' Chào bạn ');
  expect(sent()[0]!.payload).toEqual({
    id: CONVERSATION,
    guid: expect.any(String),
    conversationId: CONVERSATION,
    messageType: 'TEXT',
    text: ' Chào bạn ',
    message: ' Chào bạn ',
    mdText: '',
    status: 'SENDING',
    senderId: ME,
    createdAt: expect.stringMatching(/Z$/),
  });

  // Closing the screen discards its message list, so the unsent text has to survive outside it to
  // show again.
  await goBack();
  await navigate('Chat', { inboxId: CONVERSATION });
  await wait();
  expect(screen.getByText('Đang gửi...')).toBeOnTheScreen();

  // The server's echo has the same `guid` as the sent message but its own id, 2. It comes before
  // the acknowledgement here, and the two together must still leave one row.
  await fakeSocket.receive('ON_MESSAGE', { ...sent()[0]!.payload, id: 2, status: undefined });
  await sent()[0]!.acknowledge({ ackStatus: 'SUCCESS', messageId: 2 });
  expect(screen.getAllByText('Chào bạn')).toHaveLength(1);
  expect(screen.queryByText('Đang gửi...')).toBeNull();
});

test('a refused text is marked, and a press sends it again', async () => {
  await open();
  await send('Chào bạn');
  await sent()[0]!.acknowledge({ ackStatus: 'FAILURE' });
  // The press emits the same text a second time, while the screen keeps a single row for it.
  await press('Lỗi, gửi lại');

  expect(sent().map(({ payload }) => payload.text)).toEqual(['Chào bạn', 'Chào bạn']);
  expect(screen.getAllByText('Chào bạn')).toHaveLength(1);
  expect(screen.queryByText('Lỗi')).toBeNull();
});

test('a picked photo shows before it is shrunk, and goes out before a text that is written meanwhile', async () => {
  // Held back so that the photo is still being shrunk while the text is written.
  const shrunk = deferred<string>();
  jest.mocked(shrinkForUpload).mockReturnValue(shrunk.promise);
  // Uses the file's address as the stored name, so `small.jpg` in the payload proves that the
  // shrunk copy was uploaded and not the picked original.
  jest.mocked(uploadFiles).mockImplementation(async (_, [file]) => storedPhoto(file!.uri));
  await open();
  await press('Gửi ảnh', { waitMs: 0 });
  expect(screen.getByRole('button', { name: 'Xem ảnh 1' })).toBeOnTheScreen();
  await send('Còn một vết xước nhỏ');
  // The text is ready but waits behind the photo, which was queued first.
  expect(sent()).toEqual([]);

  await shrunk.resolve('small.jpg');
  await wait(200);
  await sent()[0]!.acknowledge({ ackStatus: 'SUCCESS', messageId: 2 });
  await wait(200);
  expect(sent().map(({ payload }) => payload.imageNames ?? payload.text)).toEqual([
    ['small.jpg'],
    'Còn một vết xước nhỏ',
  ]);
});

test('a failed photo can be sent again once the rest of its message has gone', async () => {
  // The answer differs by file: photo 1 becomes `a.jpg`, and photo 2 is the one that ends up with
  // a resend button.
  jest.mocked(uploadFiles).mockImplementation(async (_, [file]) => storedPhoto(file!.uri === 'a' ? 'a.jpg' : ''));
  await open();
  const photos = {
    messageType: 'IMAGE',
    senderId: ME,
    status: 'SENDING',
    images: [{ uri: 'a' }, { uri: 'b' }],
  } as const;
  dispatch(
    PushMessageToQueueAction({ ...photos, images: [...photos.images], guid: 'g', conversationId: CONVERSATION }),
  );
  await wait(200);
  // Too early: the message hasn't been acknowledged yet, so the press brings a toast and sends
  // nothing.
  await press('Gửi lại ảnh 2');
  expect(toasts()).toEqual(['Đang cố gắng gửi lại tin nhắn, vui lòng chờ']);

  await wait(3000);
  await sent()[0]!.acknowledge({ ackStatus: 'SUCCESS', messageId: 2 });
  jest.mocked(uploadFiles).mockResolvedValue(storedPhoto('b.jpg'));
  await press('Gửi lại ảnh 2');

  // The second message carries the resent photo alone. Two photos remain on the screen, so the new
  // one has taken the failed one's place.
  expect(sent().map(({ payload }) => payload.imageNames)).toEqual([['a.jpg', ''], ['b.jpg']]);
  expect(screen.getAllByLabelText(/^(Xem|Gửi lại) ảnh/)).toHaveLength(2);
  expect(screen.queryByLabelText(/Gửi lại/)).toBeNull();
});

test('a text that cannot be queued stays in the field', async () => {
  await open();
  // With the initial profile in place of `me` the text can't be queued. The user is told, and the
  // field keeps the text for another try.
  setState({ MyProfile: { userProfile: initState.userProfile } });
  await wait(500);
  await send('Chào bạn');

  expect(toasts()).toEqual(['Lỗi hệ thống, vui lòng thử lại sau.']);
  expect(screen.getByDisplayValue('Chào bạn')).toBeOnTheScreen();
});

test('a reconnect joins the room again and fetches what was missed, even after a failed try', async () => {
  await open();
  await fakeSocket.disconnect();
  // The fetch after the reconnect meets this error first. The good answer is set only afterwards,
  // so the missed message can arrive only through a repeated try, for which the six seconds leave
  // room.
  backend.on(getChatHistoryApi, new ApiError(500));
  await fakeSocket.connect();
  backend.on(getChatHistoryApi, { dataArray: [message(2), message(1)] });
  await wait(6000);

  expect(fakeSocket.emitted('JOIN_ROOM')).toHaveLength(2);
  // Newest first, and without a double of message 1, which both the first load and the later
  // answer contain.
  expect(screen.getAllByText(/^Tin/).map(({ props }) => props.children)).toEqual(['Tin 2', 'Tin 1']);
  expect(headerCalls()).toBe(2);
});

test('what comes while the phone is joining shows unnoticed, once nothing else is being loaded', async () => {
  const [first, missed] = [deferred<object>(), deferred<object>()];
  backend.on(getChatHistoryApi, () => first.promise);
  await open();
  await wait(1000);
  // Another second brings no second request: fetching what was missed has to wait until the first
  // page has arrived.
  expect(backend.calls(getChatHistoryApi)).toHaveLength(1);

  backend.on(getChatHistoryApi, () => missed.promise);
  await first.resolve({ dataArray: [message(1)] });
  await wait(300);
  expect(backend.calls(getChatHistoryApi)).toHaveLength(2);
  // The second fetch is still pending at this point, but nothing on the screen shows it.
  expect(screen.queryByLabelText('Đang tải')).toBeNull();

  await missed.resolve({ dataArray: [message(3), message(2, { messageType: 'ORDER' }), message(1)] });
  await wait(10_000);
  expect(screen.getByText('Tin 3')).toBeOnTheScreen();
  // Ten seconds later there are still just two history requests, the first page and the one for
  // missed messages, and two header requests.
  expect([backend.calls(getChatHistoryApi).length, headerCalls()]).toEqual([2, 2]);
});

test('neither closing a second copy nor a profile change interrupts the conversation', async () => {
  await open();
  // Mounts a second copy of the same conversation, so both copies use one room.
  await perform(() => NavigationServices.push('Chat', { inboxId: CONVERSATION }));
  await wait();
  await goBack();
  // The key of `Conversation` holds the user's id but not the name, so this change remounts
  // nothing.
  setState({ MyProfile: { userProfile: { ...me, fullname: 'Tên mới' } } });
  await fakeSocket.receive('ON_MESSAGE', message(2));
  // Belongs to conversation 8 and must not show here, which leaves messages 1 and 2.
  await fakeSocket.receive('ON_MESSAGE', message(3, { conversationId: 8 }));

  expect(screen.getAllByText(/^Tin/)).toHaveLength(2);
  // Each copy has loaded the history once. The room isn't left while one copy is still open, or
  // that copy would miss its messages.
  expect([backend.calls(getChatHistoryApi).length, fakeSocket.emitted('LEAVE_ROOM').length]).toEqual([2, 0]);
  await goBack();
  expect(fakeSocket.emitted('LEAVE_ROOM')).toHaveLength(1);
});

// `reloads` counts the header requests after the first. An id may come as a string or a number,
// and another conversation's lock changes nothing. A block reloads nothing when the user is its
// `userId`; the next test has the opposite case. Of the messages, an accepted offer, an unlock
// request and an order reload the header, but a plain text doesn't.
test.each<[event: string, payload: object, reloads: number]>([
  ['SOLD_TO_YOU', { conversationId: '7' }, 1],
  ['MARK_AS_SOLD', { conversationId: 7 }, 1],
  ['ON_LOCK_CONVERSATION', { conversationId: 7 }, 1],
  ['ON_LOCK_CONVERSATION', { conversationId: 8 }, 0],
  ['ON_BLOCKED', { blockUserId: OTHER, userId: ME }, 0],
  ['ON_MESSAGE', message(2, { messageType: 'OFFER', detail: { status: 'YOUR_OFFER_WAS_ACCEPTED' } }), 1],
  ['ON_MESSAGE', message(2, { messageType: 'REQUEST_UNLOCK_CONVERSATION', senderId: ME, onlyForUserId: ME }), 1],
  ['ON_MESSAGE', message(2, { messageType: 'ORDER' }), 1],
  ['ON_MESSAGE', message(2), 0],
])('%s with %j reloads the header %d times', async (event, payload, reloads) => {
  await open();
  await fakeSocket.receive(event, payload);
  expect(headerCalls()).toBe(1 + reloads);
});

test('being blocked replaces the composer and marks the inbox', async () => {
  await open();
  // Must be set before the event, which makes the screen fetch the header again.
  header = { ...header, isBlocked: true };
  await fakeSocket.receive('ON_BLOCKED', { blockUserId: ME, userId: OTHER });

  expect(screen.getByText('Bạn đã bị chặn')).toBeOnTheScreen();
  // The blocked user can't lift the block, so there is neither an unblock button nor a composer.
  expect([screen.queryByText('Bỏ chặn'), screen.queryByPlaceholderText(FIELD)]).toEqual([null, null]);
  expect(dispatched()).toContainEqual(InboxChangeAllBlockIconStatusAction(OTHER, true));
});

test('unblocking reports a refusal, and ignores presses until the composer is back', async () => {
  header = { opponentInfo: { id: OTHER, isBlocked: true } };
  await open();
  backend.on(getBlockingUsersApi, { dataArray: [{ blockUserId: OTHER, fullname: '', avatar: '', areaText: '' }] });
  backend.on(blockInteractApi, { responseCode: 400 });
  await press('Bỏ chặn');
  expect(toasts()).toEqual(['Xảy ra lỗi. Vui lòng thử lại.']);

  backend.on(blockInteractApi, {});
  // Holds the header reload back, so that the second press falls while the first is still being
  // dealt with.
  const reloaded = deferred<{ data: ChatHeaderInfo }>();
  backend.on(getChatInitializeDataApi, () => reloaded.promise);
  const unblock = screen.getByRole('button', { name: 'Bỏ chặn' });
  await press(unblock);
  await press(unblock);
  await reloaded.resolve({ data: { opponentInfo: { id: OTHER } } });

  // One refused call and one that succeeded: the repeated press added none.
  expect(backend.calls(blockInteractApi)).toHaveLength(2);
  expect(screen.getByPlaceholderText(FIELD)).toBeOnTheScreen();
});

test('a message that cannot be drawn spoils only its own row', async () => {
  // React logs the errors that a boundary catches, and this one is expected.
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const kinds = ['IMAGE', 'SHARE_CONTACT', 'WARNING', 'OFFER', 'INVOICE', 'ORDER', 'STICKER'];
  // Only message 2 breaks, because React can't render an object as text. The known kinds have to
  // cope with a `detail` of null, and `STICKER` has no renderer, so it leaves no row and no
  // fallback either.
  history = [
    message(1),
    message(2, { text: { not: 'a text' } as never }),
    ...kinds.map((messageType, index) => message(10 + index, { messageType, detail: null })),
  ];
  await open();

  expect(screen.getByText('Tin 1')).toBeOnTheScreen();
  expect(screen.getAllByText('Không thể hiển thị tin nhắn này.')).toHaveLength(1);
});

test("a warning's link prefers its thread", async () => {
  // Holds both a thread and a web address, so the press shows which one wins.
  const detail = { title: 'Cẩn thận', detailTitle: 'mẹo an toàn', threadId: 5, detailUrl: 'https://morvani.example' };
  history = [message(1, { messageType: 'WARNING', detail })];
  await open();
  await press('mẹo an toàn');

  expect(openedScreens('push')).toEqual([['ThreadDetail', { id: 5 }]]);
});

// The retry button has another label when the outbox holds a message for this conversation. Either
// button must fetch the header as well as the history, since the composer appears only once the
// header record is there.
test.each([
  ['Tải lại', []],
  ['Tải tiếp', [{ guid: 'g', conversationId: CONVERSATION, messageType: 'TEXT', status: 'SENDING' } as const]],
])('%s loads a conversation that failed to load, with %j in the outbox', async (retry, unsent) => {
  backend.onAny(new ApiError(601));
  await open();
  dispatch(...unsent.map(item => PushMessageToQueueAction(item)));
  backend.on(getChatHistoryApi, { dataArray: history });
  backend.on(getChatInitializeDataApi, { data: header });
  await press(retry);

  expect(screen.getByText('Tin 1')).toBeOnTheScreen();
  expect(screen.getByPlaceholderText(FIELD)).toBeOnTheScreen();
});

test('a conversation that no longer exists leads back', async () => {
  // Unlike the other errors, a 404 offers no retry, only the way back.
  backend.onAny(new ApiError(404));
  await open();
  expect(screen.getByText('Không tìm thấy cuộc trò chuyện.')).toBeOnTheScreen();
  expect(screen.queryByText('Tải lại')).toBeNull();
  await press(screen.getByText('Quay lại'));
  expect(routeNames()).not.toContain('Chat');
});

// None of these passes as an id: -1, `7&limit=1` and `1.5` contain more than digits, and 0 is the
// number that stands for no conversation.
test.each([-1, 0, '7&limit=1', '1.5', ''])('the id %j opens no conversation', async inboxId => {
  await open(inboxId);

  // Requests for the list of conversations are left out, as they don't come from opening this one.
  expect([
    backend.calls().filter(({ path }) => !path.includes('list-conversations')),
    fakeSocket.emitted('JOIN_ROOM'),
  ]).toEqual([[], []]);
  expect(screen.getByText('Không tìm thấy cuộc trò chuyện.')).toBeOnTheScreen();
});
