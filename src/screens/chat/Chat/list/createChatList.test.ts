/*
 * Runs the message list against a simulated history service to check order, paging and recovery.
 * Before each test the server gets messages 50 to 1, newest first, and a fresh list is made; store
 * adds to the front, which shifts later offsets just as new messages do. The tests then mix page
 * loads, live messages, outbox items and acknowledgements. They compare mainly shown, the visible
 * order, and offsets, the pages asked for.
 */
import { ApiError } from '@/models/ApiError';
import type { ChatMessage, SendQueueItem } from '@/models/chat/ChatMessage';
import { getChatHistoryApi } from '@/services/chat/chatApis';
import { backend, wait } from '@/testing';

import { EmitTextSuccessAction, PushTextToQueueAction } from './actions';
import { nextOffset } from './chatListReducer';
import { type ChatList, createChatList } from './createChatList';

const [ME, OTHER, CONVERSATION] = [1, 2, 7];

/**
 * Id and time grow together, so message 20.5 falls between 20 and 21.
 */
const message = (id: number, more?: ChatMessage): ChatMessage => ({
  id,
  conversationId: CONVERSATION,
  messageType: 'TEXT',
  senderId: OTHER,
  createdAt: new Date(id * 1000).toISOString(),
  ...more,
});
/**
 * Takes the conversation's id as its own, so until the acknowledgement only the guid tells pending
 * messages apart.
 */
const pending = (guid: string) => message(CONVERSATION, { guid, senderId: ME, status: 'SENDING' }) as SendQueueItem;
/**
 * Both ends count: downFrom(50, 31) gives 20 ids, which is one page.
 */
const downFrom = (newest: number, oldest = 1) => Array.from({ length: newest - oldest + 1 }, (_, i) => newest - i);

let history: ChatMessage[];
let list: ChatList;

const store = (...messages: ChatMessage[]) => history.unshift(...messages);
/**
 * The guid comes first, because an outbox item keeps it after it gets a server id.
 */
const shown = () => list.getState().listMessage.map(({ id, guid }) => guid ?? id);
const offsets = () => backend.calls(getChatHistoryApi).map(({ query }) => query.offset);

beforeEach(() => {
  history = downFrom(50).map(id => message(id));
  backend.on(getChatHistoryApi, ({ query: { offset, limit } }) => ({
    dataArray: history.slice(offset, offset + limit),
    pageable: { offset, limit, last: offset + limit >= history.length },
  }));
  list = createChatList(CONVERSATION, ME);
});

test('older pages follow what the server has stored, whatever is pending, refused or not shown', async () => {
  await list.loadNewest();
  ['sent', 'refused', 'waiting'].forEach(guid => list.dispatch(PushTextToQueueAction(pending(guid))));
  list.dispatch(EmitTextSuccessAction({ guid: 'sent', id: 51, status: 'SENT' }));
  list.dispatch(EmitTextSuccessAction({ guid: 'refused', status: 'ERROR' }));
  const arrived = [message(52, { messageType: 'WARNING' }), message(51, { guid: 'sent', senderId: ME })];
  store(...arrived);
  arrived.forEach(list.receive);

  // The second call of the pair finds the status REQUEST and asks for nothing.
  await Promise.all([list.loadMore(), list.loadMore()]);
  await list.loadMore();
  await list.loadMore();

  // The 22 are the 20 loaded messages, 'sent' and the hidden warning 52; 'refused' and 'waiting'
  // aren't on the server. The next page adds 20, which gives 42, and the page from there reaches
  // the end.
  expect(offsets()).toEqual([0, 22, 42]);
  expect(shown()).toEqual(['waiting', 'refused', 'sent', ...downFrom(50)]);
});

test.each<[string, ChatMessage, ids: number[], offset: number]>([
  ['a text', message(3), [3, 2, 1], 3],
  ['a text that is already held', message(1), [2, 1], 2],
  ['a new copy of a card', message(1, { messageType: 'OFFER', onlyForUserId: ME }), [1, 2], 2],
  ["the other side's copy of a card", message(3, { messageType: 'OFFER', onlyForUserId: OTHER }), [2, 1], 2],
  ['an unlock request for nobody', message(3, { messageType: 'REQUEST_UNLOCK_CONVERSATION' }), [2, 1], 3],
  ['an own shared contact', message(3, { messageType: 'SHARE_CONTACT', senderId: ME }), [2, 1], 3],
  ['an unknown kind', message(3, { messageType: 'STICKER' }), [2, 1], 3],
])('receiving %s', async (_, received, ids, offset) => {
  // Message 1 takes the received type, so that the new copy of a card meets a held card with the
  // same id.
  history = [message(2), message(1, { messageType: received.messageType })];
  await list.loadNewest();
  list.receive(received);

  expect([shown(), nextOffset(list.getState())]).toEqual([ids, offset]);
});

test('texts that cross stand in the order in which the server stored them', async () => {
  history = [message(1)];
  await list.loadNewest();
  ['first', 'second'].forEach(guid => list.dispatch(PushTextToQueueAction(pending(guid))));
  list.receive(message(2));
  list.receive(message(4));
  // Live messages go on top, as the place of a pending one isn't known before its acknowledgement.
  expect(shown()).toEqual([4, 2, 'second', 'first', 1]);

  list.dispatch(EmitTextSuccessAction({ guid: 'first', id: 3, status: 'SENT' }));
  // Id 3 lifts 'first' above 2 and leaves it below 4, while 'second' is still pending and stays
  // above 'first'.
  expect(shown()).toEqual([4, 'second', 'first', 2, 1]);
  list.dispatch(EmitTextSuccessAction({ guid: 'second', id: 5, status: 'SENT' }));
  // Id 5 is the highest, so 'second' rises above 4.
  expect(shown()).toEqual(['second', 4, 'first', 2, 1]);
});

test("a pending message doesn't collide with the message whose id is its conversation's", async () => {
  history = [message(CONVERSATION)];
  list.dispatch(PushTextToQueueAction(pending('a')));
  list.dispatch(PushTextToQueueAction(pending('b')));
  await list.loadNewest();

  // All three entries have the id 7 and must still stay apart.
  expect(shown()).toEqual(['b', 'a', CONVERSATION]);
});

test('catching up fetches pages until the gap is closed, and keeps unchanged entries', async () => {
  history[5] = message(45, { messageType: 'OFFER' });
  await list.loadNewest();
  await list.loadMore();
  const unchanged = list.getState().listMessage[0];
  ['stored', 'waiting'].forEach(guid => list.dispatch(PushTextToQueueAction(pending(guid))));
  history.splice(5, 1);
  store(...downFrom(95, 52).map(id => message(id)), message(51, { guid: 'stored', senderId: ME }));
  // The answered card shares the first page with 96, which also arrives live, and neither may end
  // the search. 47 messages stand above 50, so the third page, from offset 40, is the first to
  // reach a text that an earlier page brought.
  store(message(96), message(45, { messageType: 'OFFER', detail: 'answered' }));
  list.receive(message(96));

  await list.loadNewest();

  const older = downFrom(50, 11).filter(id => id !== 45);
  expect(shown()).toEqual(['waiting', 96, 45, ...downFrom(95, 52), 'stored', ...older]);
  // No acknowledgement was dispatched; the history alone settles the item.
  expect(list.getState().listMessage.find(({ guid }) => guid === 'stored')).toMatchObject({ id: 51, status: 'SENT' });
  // toContain compares by identity, so an equal copy would fail.
  expect(list.getState().listMessage).toContain(unchanged);
});

test('what arrives while the first page loads stays the newest', async () => {
  const firstPage = [message(51), message(1, { messageType: 'OFFER', detail: 'open' })];
  backend.on(getChatHistoryApi, () => new Promise(resolve => setTimeout(resolve, 100, { dataArray: firstPage })));
  list.dispatch(PushTextToQueueAction(pending('a')));
  // Not awaited, so that the next three steps fall into the 100 ms before the page arrives.
  list.loadNewest();
  list.receive(message(51));
  list.dispatch(EmitTextSuccessAction({ guid: 'a', id: 52, status: 'SENT' }));
  list.receive(message(1, { messageType: 'OFFER', detail: 'answered' }));
  await wait(200);

  expect(shown()).toEqual([1, 'a', 51]);
  // The page brought the card as 'open'; the live copy is applied again after it and wins.
  expect(list.getState().listMessage[0]!.detail).toBe('answered');
});

test('an older page waits for a quiet load, which it would otherwise repeat', async () => {
  await list.loadNewest();
  store(message(51));
  list.loadNewest({ isQuiet: true });
  await Promise.all([list.loadMore(), list.loadMore()]);

  // The older page starts at 21 because the quiet load has added message 51. Without the wait, the
  // open gap would make loadMore ask for offset 0 once more.
  expect([offsets(), shown()]).toEqual([[0, 0, 21], downFrom(51, 11)]);
});

test('after a lost connection the gap is closed before an older page is asked for', async () => {
  await list.loadNewest();
  list.markStale();
  store(...downFrom(80, 51).map(id => message(id)));
  // Offset 20 would now start at message 60. Instead two pages bring 80 to 41, and the older page
  // then starts at offset 50 with message 30.
  await list.loadMore();

  expect(shown()).toEqual(downFrom(80, 11));
});

test.each([new ApiError(601), { responseCode: 403 }, { dataArray: undefined }])(
  'a failed page (%j) keeps the list and stops paging until it is retried',
  async failure => {
    await list.loadNewest();
    backend.on(getChatHistoryApi, failure);
    await list.loadMore();
    await list.loadMore();
    // The second loadMore has sent nothing, since the status is no longer SUCCESS.
    expect([list.getState().status, shown(), offsets()]).toEqual(['FAILURE', downFrom(50, 31), [0, 20]]);

    await list.retry();
    // No gap is open, so the retry repeats the older page at 20 and not the first one.
    expect(offsets()).toEqual([0, 20, 20]);
  },
);

test('a refused message moves back to its place as older pages load', async () => {
  list = createChatList(CONVERSATION, ME, [message(20.5, { guid: 'refused', status: 'ERROR' })]);
  await list.loadNewest();
  await list.loadMore();

  // Its time lies between those of 21 and 20, which the first page, 50 to 31, didn't reach.
  expect(shown()).toEqual([...downFrom(50, 21), 'refused', ...downFrom(20, 11)]);
});

test('what failed while the screen was closed shows in its place', async () => {
  history = [message(3), message(1, { guid: 'partly', messageType: 'IMAGE', detail: ['a.jpg'] })];
  const images = [{ imageName: 'a.jpg' }, { uri: 'b', status: 'FAILURE' as const }];
  list = createChatList(CONVERSATION, ME, [
    message(9, { guid: 'elsewhere', conversationId: 8, status: 'ERROR' }),
    message(2, { guid: 'refused', status: 'ERROR' }),
    message(1, { guid: 'partly', status: 'SENT', images }),
  ]);
  await list.loadNewest();

  // 'elsewhere' belongs to conversation 8 and is left out.
  expect(shown()).toEqual([3, 'refused', 'partly']);
  // The phone's copy stands in for the stored one with the same guid, whose detail doesn't list
  // the photo that failed.
  expect(list.getState().listMessage[2]!.images).toEqual(images);
});
