/*
 * Prepares conversations for the chat tests and locates them on a phone. The records are written
 * to the backend's data directly, so they have to be added before the page that should load them
 * is opened.
 */
import type { Page } from '@playwright/test';

import { PRODUCT_STATUS } from '@/models/ProductStatus';

import type { Backend } from '../backend/core/backend';
import { neighbours } from '../backend/features/accounts/samples';
import { openConversation } from '../backend/features/chat/conversations';
import { storeMessage } from '../backend/features/chat/messages';

import { launchAddress } from './phone';

const FILLERS = [
  'Ok bạn',
  'Chiều mai mình ghé xem được không?',
  'Mình mới chụp đó, ngoài đời y như hình. Bạn qua lấy thì mình bớt chút tiền xăng nha.',
];

/** A conversation between two sample accounts, with texts that begin "#1 " for the newest, "#2 " and so on. */
export function addConversation({ db }: Backend, textCount = 0) {
  const [buyer, seller] = neighbours(db);
  // Skips items this buyer already has a conversation about, so the test begins with a new one.
  const item = db.items.find(
    ({ id, sellerId, statusId }) =>
      sellerId === seller!.id &&
      statusId === PRODUCT_STATUS.DANG_BAN &&
      !db.conversations.some(c => c.itemId === id && c.buyerId === buyer!.id),
  );
  const conversation = openConversation(db, item!, buyer!.id);
  // Counts down so that the oldest text is stored first. Number 90 is dated 225 minutes ago and
  // number 1 two and a half minutes ago.
  for (let number = textCount; number > 0; number--) {
    const text = `#${number} ${FILLERS[number % FILLERS.length]}`;
    // Numbers 1, 5 and 6 come from the buyer and 2, 3 and 4 from the seller, a pattern that
    // repeats every five.
    const senderId = (number % 5 < 2 ? buyer : seller)!.id;
    storeMessage(db, conversation, { messageType: 'TEXT', senderId, text }, new Date(Date.now() - number * 150_000));
  }
  return { conversation, item: item!, buyer: buyer!, seller: seller! };
}

export const chatAddress = ({ id }: { id: number }, phone?: number) =>
  launchAddress(`morvani://app/conversation?id=${id}`, phone);

export const messageField = (page: Page) => page.getByRole('textbox', { name: 'Viết tin nhắn...' });
