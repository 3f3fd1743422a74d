/*
 * Plays requests between a buyer and a seller through the chat routes: offers, bid offers, phone
 * numbers and unlocking. One request appears as a separate card for each side, with its own id and
 * status, so the helpers fetch the newest card as seen by a given person and answer with that id.
 * Each test starts a new backend with its own item and an empty conversation; the stranger is a
 * second possible buyer outside of it. Most checks compare the status pair, buyer first, after an
 * answer.
 */
import { type Backend, startBackend } from '../../../core/backend';
import { callBackend } from '../../../core/callBackend';
import type { Person } from '../../../core/db';
import { sampleReceipt } from '../../offers/samples';
import type { Item } from '../../products/records';
import { openConversation } from '../conversations';
import type { Conversation } from '../records';

import { postRequest } from './requests';

let backend: Backend;
let seller: Person, buyer: Person, stranger: Person;
let item: Item;
let conversation: Conversation;

beforeEach(async () => {
  backend = await startBackend();
  const { db } = backend;
  [seller, buyer, stranger] = [db.people[10]!, db.people[11]!, db.people[12]!];
  // Any privately sold item serves as a template. The copy gets an id and a seller of its own, so
  // that sample conversations and orders of the original do not interfere.
  const sample = db.items.find(each => each.statusId === 3 && each.sellingType === 'PRIVATE')!;
  item = { ...sample, id: 90_000, sellerId: seller.id, negotiable: true };
  db.items.push(item);
  // Both possible buyers get a receipt, which supplies the buyer's details that an accepted offer
  // reveals.
  db.receipts.push(...[buyer, stranger].map(({ id }) => sampleReceipt(db, item.id, id, new Date())));
  conversation = openConversation(db, item, buyer.id);
});
afterEach(() => backend.close());

/**
 * The default body names only the conversation, which is enough for requests that are not about a
 * particular card.
 */
const post = (person: Person, path: string, body: object = { conversationId: conversation.id }) =>
  callBackend(backend, `POST /private/${path}`, { token: backend.signIn(person), body });
const get = (person: Person, path: string) =>
  callBackend(backend, `GET /private/chat/${path}?conversationId=${conversation.id}`, {
    token: backend.signIn(person),
  });
const offer = (amount: unknown, person = buyer) =>
  post(person, 'v0.9/product/make-an-offer', { productId: item.id, amount });

const cardsOf = async (person: Person) => (await get(person, 'chat-detail-history')).dataArray;
/**
 * The history starts with the newest card.
 */
const newestOf = async (person: Person) => (await cardsOf(person))[0];
/**
 * Uses the id of the card that this person sees; the other side's card for the same request has a
 * different one.
 */
const answer = async (person: Person, path: string) =>
  post(person, path, { chatMessageId: (await newestOf(person)).id });
const statuses = async () => [(await newestOf(buyer)).detail.status, (await newestOf(seller)).detail.status];

test('an accepted offer keeps its ids, comes from the seller, reveals the receipt and opens an order', async () => {
  expect(await offer(500_000)).toMatchObject({ data: { chatConversationId: conversation.id } });
  const [buyers, sellers] = [await newestOf(buyer), await newestOf(seller)];
  expect(buyers).toMatchObject({ onlyForUserId: buyer.id, detail: { status: 'WAIT_SELLER_RESPONSE' } });
  expect(sellers.detail).toMatchObject({ status: 'ACCEPT_REJECT_BUTTON', amount: 500_000 });
  // The seller must not see the buyer's details before accepting.
  expect(sellers.detail.invoice).toBeUndefined();

  // Neither the buyer, with either card, nor a stranger with the seller's card can accept. The
  // reply is 404, as if the card did not exist.
  for (const [person, { id }] of [
    [buyer, buyers],
    [buyer, sellers],
    [stranger, sellers],
  ]) {
    expect(await post(person, 'chat/accept-offer', { chatMessageId: id })).toMatchObject({ status: 404 });
  }
  await answer(seller, 'chat/accept-offer');

  // The order card is new and comes first. The offer's card is changed in place: it keeps its id,
  // but its sender is now the seller, who gave the answer.
  expect(await cardsOf(buyer)).toMatchObject([
    { messageType: 'ORDER' },
    { id: buyers.id, senderId: seller.id, detail: { status: 'YOUR_OFFER_WAS_ACCEPTED' } },
  ]);
  expect((await cardsOf(seller))[1].detail.invoice).toMatchObject({
    buyerPhone: buyer.phoneNumber,
    productThumb: expect.stringContaining(`${backend.url}/pictures/`),
  });
  expect((await get(buyer, 'getChatDetailHeader')).data.orderInfo.payNow).toBe(true);
  // An offer can be answered once, so rejecting after accepting is a conflict.
  expect(await post(seller, 'chat/reject-offer', { chatMessageId: sellers.id })).toMatchObject({ status: 409 });
  // The item now has an order, which also stops offers from other buyers.
  expect(await offer(600_000, stranger)).toMatchObject({ status: 400 });
});

test('each push message says what has happened, to the side that it concerns', async () => {
  // Taking the messages out of the list means that each call returns only what was sent since the
  // last one.
  const pushes = () => backend.outside.messages.splice(0).map(({ to, text }) => [to, text]);
  backend.db.pushTokens.set('phone-1', backend.signIn(seller)).set('phone-2', backend.signIn(buyer));
  await offer(500_000);
  await offer(600_000);
  // The second offer replaces the first, yet the seller gets just one message for each and none
  // about the replacement.
  expect(pushes()).toEqual(Array(2).fill([seller.fullname, 'Trả giá cho mặt hàng']));
  await answer(seller, 'chat/reject-offer');
  expect(pushes()[0]).toEqual([buyer.fullname, 'Đã từ chối mức giá 600,000đ']);

  await offer(700_000);
  // Discards the message about the offer itself, to leave only the answer for the next check.
  pushes();
  await answer(seller, 'chat/accept-offer');
  expect(pushes()).toEqual([[buyer.fullname, 'Đã đồng ý mức giá 700,000đ']]);
  await post(buyer, 'chat/request-phone-sharing');
  await post(seller, 'chat/send-phone-number');
  expect(pushes()).toEqual([
    [seller.fullname, 'Xin số điện thoại'],
    [buyer.fullname, 'Đã chia sẻ số điện thoại'],
  ]);
});

test('an answer to an offer cannot accept the price that replaced it', async () => {
  await offer(500_000);
  // Remembers the card as the seller saw it before the price dropped from 500,000 to 1,000.
  const { id } = await newestOf(seller);
  await offer(1000);
  expect(await post(seller, 'chat/accept-offer', { chatMessageId: id })).toMatchObject({ status: 409 });
  // The refused answer changed nothing: the new offer still waits, and the old one counts as
  // rejected.
  expect(await cardsOf(seller)).toMatchObject([
    { detail: { status: 'ACCEPT_REJECT_BUTTON', amount: 1000 } },
    { id, detail: { status: 'REJECTED_OFFER', amount: 500_000 } },
  ]);
});

test('an offer that waited for a day is rejected and can no longer be accepted', async () => {
  await offer(500_000);
  // Moves the request back by exactly 24 hours instead of waiting; from that age on it has
  // expired.
  backend.db.chatRequests.at(-1)!.createdAt = new Date(Date.now() - 24 * 3600_000);
  expect(await answer(seller, 'chat/accept-offer')).toMatchObject({ status: 409 });
  expect(await statuses()).toEqual(['YOUR_OFFER_WAS_REJECTED', 'REJECTED_OFFER']);
});

test('refuses a bad amount, the seller, a fixed price and a locked conversation', async () => {
  // Zero, a negative number, a fraction, a string and an excessive sum are all refused, so an
  // amount must be a positive whole number within a limit.
  for (const amount of [0, -1, 1.5, '500000', 1e12]) {
    expect(await offer(amount)).toMatchObject({ status: 400 });
  }
  expect(await offer(500_000, seller)).toMatchObject({ status: 403 });
  conversation.status = 'LOCK';
  expect(await offer(500_000)).toMatchObject({ status: 403 });
  item.negotiable = false;
  // The stranger asks here because the buyer's conversation is locked by now, and that alone would
  // give the same 403.
  expect(await offer(500_000, stranger)).toMatchObject({ status: 403 });
  // No refused offer may leave a card behind.
  expect(await cardsOf(seller)).toEqual([]);
});

// Each row names the asking side, the answer and the resulting statuses, buyer first. The wording
// depends on who asked, so all four combinations have statuses of their own.
test.each([
  ['buyer', 'accept', ['BUYER_RECEIVED_ACCEPT_OFFER_BID_ACTION', 'SELLER_APPROVED_AN_OFFER_BID']],
  ['buyer', 'reject', ['BUYER_RECEIVED_REJECT_OFFER_BID_ACTION', 'SELLER_REJECTED_AN_OFFER_BID']],
  ['seller', 'accept', ['BUYER_APPROVED_AN_OFFER_BID', 'SELLER_RECEIVED_ACCEPT_OFFER_BID_ACTION']],
  ['seller', 'reject', ['BUYER_REJECTED_AN_OFFER_BID', 'SELLER_RECEIVED_REJECT_OFFER_BID_ACTION']],
])("the %s's bid offer, answered with %s", async (side, verb, expected) => {
  const [asker, answerer] = side === 'buyer' ? [buyer, seller] : [seller, buyer];
  // Posts the request directly, since only the answers go through the routes here.
  postRequest(backend, conversation, { kind: 'BID_OFFER', askerId: asker.id, amount: 500_000 });
  await answer(answerer, `bid/${verb}-chat-message-bid`);
  expect(await statuses()).toEqual(expected);
});

test('a phone number reaches the other side only once its owner shares it', async () => {
  const phoneInHeader = async () => (await get(buyer, 'getChatDetailHeader')).data.opponentInfo.phoneNumber;
  await post(buyer, 'chat/request-phone-sharing');
  // This route takes the card's id as a string only: the number is refused, and the same id as a
  // string is accepted below.
  expect(await answer(seller, 'chat/reject-phone-sharing')).toMatchObject({ status: 400 });
  await post(seller, 'chat/reject-phone-sharing', { chatMessageId: String((await newestOf(seller)).id) });
  expect(await statuses()).toEqual(['REJECT_SEND_PHONE_NUMBER_OTHER', 'REJECT_SEND_PHONE_NUMBER']);
  await post(buyer, 'chat/request-phone-sharing');
  // Searches the whole serialized history, so the number would be found in whichever field it
  // turned up.
  expect(JSON.stringify(await cardsOf(buyer))).not.toContain(seller.phoneNumber);
  expect(await phoneInHeader()).toBeUndefined();

  await post(seller, 'chat/send-phone-number');
  expect(await statuses()).toEqual(['SEND_PHONE_NUMBER_OTHER', 'SEND_PHONE_NUMBER']);
  // Two cards for two requests: sharing the number updates the waiting card instead of adding a
  // third.
  expect(await cardsOf(seller)).toHaveLength(2);
  expect(await phoneInHeader()).toBe(seller.phoneNumber);
});

test('only the other side can unlock a conversation, and a reason is never read as markdown', async () => {
  const ask = (unlockMessage: string) =>
    post(buyer, 'chat/request-unlock-conversation', { conversationId: conversation.id, unlockMessage });
  // A conversation that is not locked has nothing to unlock, hence the conflict.
  expect(await ask('Mở nha')).toMatchObject({ status: 409 });
  conversation.status = 'LOCK';
  expect(await ask('  ')).toMatchObject({ status: 400 });

  await ask('[Bấm](http://x.test)');
  // The doubled backslashes stand for single ones: brackets and parentheses arrive escaped, so the
  // text cannot turn into a link.
  expect((await newestOf(seller)).detail.title).toContain('\\[Bấm\\]\\(http://x.test\\)');
  // The buyer asked, so the buyer cannot grant it.
  expect(await post(buyer, 'chat/accept-unlock-conversation')).toMatchObject({ status: 404 });
  await post(seller, 'chat/reject-unlock-conversation');
  // A rejection closes the request but leaves the conversation locked.
  expect([conversation.status, ...(await statuses())]).toEqual(['LOCK', 'REJECTED', 'REJECTED']);

  await ask('Mở nha');
  await post(seller, 'chat/accept-unlock-conversation');
  // An unlocked conversation becomes REOPEN, and the seller can lock it again afterwards.
  expect([conversation.status, ...(await statuses())]).toEqual(['REOPEN', 'ACCEPTED', 'ACCEPTED']);
  expect(await post(stranger, 'chat/lock-conversation')).toMatchObject({ status: 404 });
  await post(seller, 'chat/lock-conversation');
  expect(conversation.status).toBe('LOCK');
});

test('the sample conversations show every kind of message', () => {
  // Counts the distinct types, so a new kind of message needs a sample and a higher number here.
  expect(new Set(backend.db.messages.map(({ messageType }) => messageType)).size).toBe(10);
});
