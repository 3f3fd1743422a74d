/*
 * Runs the chat feature from end to end against a backend started anew for each test. `beforeEach`
 * leaves one conversation without messages between a seller and a buyer, and the helpers below
 * work on that shared state. HTTP calls and websocket phones go through the routes, while `say`
 * and `openConversation` write straight into the backend's data. Tests then compare what phones
 * received, what routes answer and what is stored.
 */
import { io, type Socket } from 'socket.io-client';

import type { ChatMessage } from '@/models/chat/ChatMessage';
import type { ConversationItem } from '@/models/ConversationItem';
import { until } from '@/testing/realTime';

import { type Backend, startBackend } from '../../core/backend';
import { callBackend } from '../../core/callBackend';
import type { Person } from '../../core/db';
import type { Item } from '../products/records';

import { openConversation } from './conversations';
import { postMessage } from './messages';
import type { Conversation } from './records';

let backend: Backend;
let sockets: Socket[];
let seller: Person, buyer: Person, stranger: Person;
let item: Item;
let conversation: Conversation;

beforeEach(async () => {
  backend = await startBackend();
  sockets = [];
  // Empties the lists on the same `db` object, because the routes took hold of that object when
  // they were registered. Ids then start at 1, which some expectations rely on.
  const db = Object.assign(backend.db, { conversations: [], messages: [] });
  [seller, buyer, stranger] = db.people as [Person, Person, Person];
  item = db.items.find(({ sellerId, statusId }) => sellerId === seller.id && statusId === 3)!;
  conversation = openConversation(db, item, buyer.id);
});
afterEach(async () => {
  // A phone that disconnects by itself doesn't try to reconnect, as it would if the backend went
  // away first.
  sockets.forEach(socket => socket.disconnect());
  await backend.close();
});

const call = (person: Person, request: string, body?: object) =>
  callBackend(backend, request, { token: backend.signIn(person), body });
/**
 * Fetching the history also marks the conversation as read for that person, so calling this
 * changes unread counts.
 */
const historyOf = (person: Person, paging = '') =>
  call(person, `GET /private/chat/chat-detail-history?conversationId=${conversation.id}${paging}`);
const inboxOf = async (person: Person): Promise<ConversationItem[]> =>
  (await call(person, 'GET /private/chat/list-conversations')).dataArray;
/**
 * Skips the write checks of the routes. The result is the stored message itself, so a test can
 * change its `createdAt` afterwards.
 */
const say = ({ id }: Person, text: string, where = conversation) =>
  postMessage(backend, where, { messageType: 'TEXT', senderId: id, text });

/** A phone with the conversation open. */
async function join(person: Person) {
  const query = { Authorization: backend.signIn(person) };
  // Without `forceNew`, socket.io may share one connection between phones with the same address,
  // and the second person's token would go unused.
  const socket = io(backend.url, { transports: ['websocket'], forceNew: true, query });
  const received: ChatMessage[] = [];
  sockets.push(socket.on('ON_MESSAGE', message => received.push(message)));
  socket.emit('JOIN_ROOM', { id: conversation.id });
  // Events are handled in order, so the phone has joined once this one is refused.
  await socket.emitWithAck('NEW_TEXT_MESSAGE', {});
  // Resolves with the backend's acknowledgement. The payload is spread last, so it could replace
  // the conversation id.
  const send = (event: string, payload: object) => socket.emitWithAck(event, { id: conversation.id, ...payload });
  return { received, send };
}

it('stores a message once for its guid and acknowledges it again, even after a lock', async () => {
  const [writer, reader] = [await join(buyer), await join(seller)];
  // The payload claims the seller as sender; the acknowledgement must still name the buyer, who is
  // signed in.
  const text = { guid: 'a', text: 'Còn không?', senderId: seller.id };
  const ack = await writer.send('NEW_TEXT_MESSAGE', text);
  await writer.send('NEW_IMAGE_MESSAGE', { guid: 'b', imageNames: ['1.jpg', '', '3.jpg'] });
  // Locked only after both messages were accepted, so the repeated guid meets a lock that would
  // refuse a new message.
  conversation.status = 'LOCK';

  expect(await writer.send('NEW_TEXT_MESSAGE', text)).toEqual(ack);
  expect(ack).toMatchObject({ ackStatus: 'SUCCESS', guid: 'a', messageId: 1, senderId: buyer.id });
  // The acknowledgement reaches the writer on another connection, so the reader's copy may arrive
  // later.
  await until(() => reader.received.length === 2);
  expect(reader.received).toMatchObject([{ text: 'Còn không?' }, { guid: 'b', detail: ['1.jpg', '3.jpg'] }]);
  // The sender is never listed as unread, and the reader had the chat open, so delivery marked
  // both messages read.
  expect(backend.db.messages.map(({ unreadBy }) => unreadBy)).toEqual([[], []]);
});

it.each<[string, () => unknown]>([
  ['locked', () => (conversation.status = 'ASKING_TO_UNLOCK')],
  ['blocked', () => backend.db.blocks.push({ blockerId: seller.id, blockedId: buyer.id })],
  ["somebody else's", () => (conversation.buyerId = stranger.id)],
])('refuses a message, naming its guid, in a conversation that is %s', async (_, arrange) => {
  // Runs before the phone joins, so in the last case the buyer is no longer a member when asking
  // for the room.
  arrange();
  const { send } = await join(buyer);
  expect(await send('NEW_TEXT_MESSAGE', { guid: 'a', text: 'Alo' })).toEqual({ ackStatus: 'FAILURE', guid: 'a' });
  expect(backend.db.messages).toEqual([]);
});

it('gives each side only its own copy of a card, and a stranger nothing', async () => {
  const { received } = await join(buyer);
  say(buyer, 'Một');
  postMessage(backend, conversation, { messageType: 'OFFER', senderId: buyer.id, onlyForUserId: seller.id });
  say(seller, 'Hai');

  // "Hai" is posted after the card, so a card wrongly sent to the buyer would already stand in
  // second place here.
  await until(() => received.length >= 2);
  expect(received).toMatchObject([{ text: 'Một' }, { text: 'Hai' }]);
  // The buyer sees two messages, newest first: skipping "Hai" leaves "Một", and nothing follows
  // it. A counted card would take its place.
  expect(await historyOf(buyer, '&limit=1&offset=1')).toMatchObject({
    dataArray: [{ text: 'Một' }],
    pageable: { last: true },
  });
  expect((await historyOf(seller)).dataArray).toHaveLength(3);
  expect((await historyOf(stranger)).status).toBe(404);
  expect((await call(stranger, `GET /private/chat/getChatDetailHeader?conversationId=${conversation.id}`)).status).toBe(
    404,
  );
});

it('pushes a message unless the receiver muted the conversation', async () => {
  // Only the seller's phone is registered, so "Hai", which goes to the buyer, reaches no phone.
  backend.db.pushTokens.set('phone-1', backend.signIn(seller));
  say(buyer, 'Một');
  say(seller, 'Hai');
  await call(seller, 'PUT /private/chat/turn-on-off-chat-notification', { conversationId: conversation.id });
  say(buyer, 'Ba');
  // An array match also compares the length: one push for "Một", none for "Ba" after muting.
  expect(backend.outside.messages).toMatchObject([{ text: 'Một', data: { action: 'CHAT', conversationId: '1' } }]);
});

it('reports an opened conversation as read, without changing the order of the inbox', async () => {
  // Moving both messages into the past, one second apart, gives the two rows a definite order:
  // "Mới" above "Cũ".
  say(buyer, 'Cũ').createdAt = new Date(Date.now() - 2000);
  say(stranger, 'Mới', openConversation(backend.db, item, stranger.id)).createdAt = new Date(Date.now() - 1000);
  // This is the time of the newest row, and a message sent exactly then doesn't count as changed,
  // so the first answer is empty.
  const lastRequestTime = (await inboxOf(seller))[0]!.updatedAt;
  const changes = async () =>
    (await call(seller, 'POST /private/chat/list-conversations/new-update-only', { lastRequestTime })).dataArray;
  expect(await changes()).toEqual([]);

  // Reading touches the lower row, "Cũ". The unchanged row above it must come along, otherwise the
  // phone would put "Cũ" on top.
  await historyOf(seller);
  expect(await changes()).toMatchObject([
    { latestMessage: 'Mới', numberOfUnreadMessages: 1 },
    { latestMessage: 'Cũ', numberOfUnreadMessages: 0 },
  ]);
  const { data } = await call(seller, 'GET /private/chat/list-conversations/unreadNumber');
  expect(data).toEqual({ total: 1, buying: 0, selling: 1 });
});

it('deletes a row for its owner only, until the next message', async () => {
  const { id } = (await inboxOf(buyer))[0]!;
  const remove = (person: Person) => call(person, 'DELETE /private/product/delete-my-buying-conversation', { id });
  // The calls run in order. The buyer's row id is 12 for conversation 1, while the seller's is 11,
  // so the seller finds no row to delete.
  expect([(await remove(seller)).status, (await remove(buyer)).status]).toEqual([404, 200]);
  expect([await inboxOf(buyer), await inboxOf(seller)]).toMatchObject([[], [{ transactionType: 'SELL' }]]);
  say(seller, 'Còn nha');
  expect(await inboxOf(buyer)).toMatchObject([{ id, transactionType: 'BUY', numberOfUnreadMessages: 1 }]);
});

it("puts a buyer's question into the one conversation about the item", async () => {
  const ask = (person: Person) =>
    call(person, 'POST /private/product/buy-a-product', { productId: item.id, firstMessage: '60*90 còn không?' });
  expect((await ask(buyer)).data).toEqual({ chatConversationId: conversation.id });
  expect((await ask(stranger)).data).toEqual({ chatConversationId: conversation.id + 1 });
  expect((await ask(seller)).status).toBe(403);
  // Both rows carry the same question, with the asterisk escaped so that it isn't read as markup.
  expect(await inboxOf(seller)).toMatchObject(Array(2).fill({ latestMessage: '60\\*90 còn không?' }));
});

it("searches only the user's own conversations, by name with or without diacritics", async () => {
  // "Đ" has no Unicode decomposition, so removing combining marks alone wouldn't make it match
  // "den".
  Object.assign(item, { name: 'Đèn bàn học' });
  Object.assign(buyer, { fullname: 'Lê Văn Đen' });
  const other = openConversation(backend.db, item, stranger.id);
  const search = async (person: Person) =>
    (await call(person, 'POST /private/chat/searchChatUserAndProduct', { search: 'den' })).data;
  expect(await search(seller)).toMatchObject({
    users: { dataArray: [{ userId: buyer.id, conversationNumber: 1, firstConversationId: conversation.id }] },
    products: { dataArray: [{ id: item.id, conversationNumber: 2 }], pageable: { limit: 10, last: true } },
  });
  // The same item counts one conversation here and two for the seller, because the stranger isn't
  // a member of the buyer's.
  expect(await search(stranger)).toMatchObject({
    users: { dataArray: [] },
    products: { dataArray: [{ conversationNumber: 1, firstConversationId: other.id }] },
  });
});
