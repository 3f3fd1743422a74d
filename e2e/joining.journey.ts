/*
 * Checks that the app misses nothing that happens on the backend just before its socket joins a
 * room. Each test replaces the join handler with one that first creates the event, a chat message
 * or a bid, and then lets the socket in. The screen must still show the event.
 */
import { announce } from '../backend/features/bidding/auctions';
import { addBid } from '../backend/features/bidding/bids';
import { roomOf } from '../backend/features/chat/conversations';
import { postMessage } from '../backend/features/chat/messages';

import { addConversation } from './conversation';
import { addAuction } from './order';
import { callsTo, expect, launchAddress, signInPhone, test, text } from './phone';

const HISTORY = '/private/chat/chat-detail-history';

test('a message that comes between the history and the join shows', async ({ page, backend }) => {
  const { conversation, buyer, seller } = addConversation(backend, 2);
  backend.live.on('JOIN_ROOM', async (_payload, _person, socket) => {
    // Waits until the app has asked for the history, so that the message is posted after that
    // request and before the join.
    await expect.poll(() => callsTo(backend, HISTORY).length, { intervals: [20] }).toBeGreaterThan(0);
    postMessage(backend, conversation, { messageType: 'TEXT', senderId: seller.id, text: 'Bạn qua lấy liền nha' });
    await socket.join(roomOf(conversation));
  });
  await signInPhone(page, backend, { person: buyer });
  await page.goto('/phone/');
  await page.getByRole('tab', { name: 'Tin nhắn' }).click();
  await page.getByRole('button', { name: /#1 / }).click();

  // The tab bar goes away inside a conversation, so the text found next isn't the preview in the
  // conversation list.
  await expect(page.getByRole('tab', { name: 'Tin nhắn' })).toBeHidden();
  await expect(text(page, 'Bạn qua lấy liền nha')).toBeVisible();
});

test('a bid that comes between the item and the join shows', async ({ page, backend }) => {
  const { auction, item, buyer, seller } = addAuction(backend);
  backend.live.on('JOIN_BIDDING', async (_payload, _person, socket) => {
    // A repeated join must not add a second bid.
    if (!auction.bids.length) {
      addBid(backend.db, auction, { personId: buyer.id, price: 170_000 });
      announce(backend, auction);
    }
    await socket.join(`auction:${item.id}`);
  });
  await signInPhone(page, backend, { person: seller });
  await page.goto(launchAddress(`morvani://product/${item.id}`));
  await expect(page.getByText('170,000 đ')).toBeVisible();
});
