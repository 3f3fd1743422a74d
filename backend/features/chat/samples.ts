/*
 * Fills the sample data with chats between sellers and people who liked their items. Each talk is
 * a fixed script whose placeholders are filled from the item, and its times are counted back from
 * a chosen end. Messages go through `storeMessage`, which notifies nobody and accepts a time in
 * the past. The random source is drawn from in a fixed order, so the same input and seed give the
 * same chats.
 */
import { PRODUCT_STATUS } from '@/models/ProductStatus';
import { formatMoneyVND } from '@/utils/formatting';

import type { Db } from '../../core/db';
import type { Random } from '../../core/random';
import { neighbours } from '../accounts/samples';
import type { Item } from '../products/records';
import { roundPrice } from '../products/samples/prices';

import { openConversation } from './conversations';
import { storeMessage } from './messages';
import { MARKETPLACE_ID } from './records';

const MINUTE_MS = 60_000;
/**
 * Six days: for older items, the age of a talk is taken from this span instead of the item's own.
 */
const MAX_AGE_MS = 6 * 24 * 60 * MINUTE_MS;
/**
 * A line that consists of this marker becomes a photo message.
 */
const PHOTOS = '[photos]';

/** A line that starts with ">" is the seller's. Each talk ends with the buyer, so the seller has something to read. */
const TALKS = [
  [
    'Mặt hàng này còn không bạn?',
    '> Còn nha bạn.',
    'Bạn chụp thêm vài tấm cho mình xem được không?',
    `> ${PHOTOS}`,
    '> Mình mới chụp đó, ngoài đời y như hình.',
    'Nhìn ưng ghê. Chiều mai mình ghé xem được không?',
  ],
  [
    'Chào bạn, món này bạn dùng lâu chưa?',
    '> Chào bạn, cũng một thời gian rồi mà mình giữ kỹ lắm.',
    'Có bị lỗi hay sửa gì chưa bạn?',
    '> Chưa nha, có sao mình ghi hết trong bài rồi đó.',
    'Bớt cho mình còn {offer} được không?',
    '> {price} là mềm lắm rồi bạn ơi 😅',
    '> Bạn qua lấy thì mình bớt chút tiền xăng.',
    'Vậy cũng được, cho mình xin địa chỉ nha.',
  ],
  ['Xin chào! Mặt hàng này còn không bạn?'],
  [
    'Bạn ơi, bạn ở khúc nào vậy?',
    '> Mình ở {district}, gần chợ luôn.',
    'Vậy sát bên mình rồi. Tối nay khoảng 7 giờ bạn có nhà không?',
    '> 7 rưỡi nha, mình đi làm về hơi trễ.',
    'Ok bạn 👍',
    'Tới nơi mình nhắn nhé.',
  ],
  [
    'Mặt hàng này còn không bạn?',
    '> Còn bạn ơi, đang có một bạn hỏi mà chưa chốt.',
    'Bạn giữ giúp mình tới cuối tuần được không? Mình đang đi công tác.',
    '> Mình giữ tới trưa thứ bảy nha.',
    'Cảm ơn bạn nhiều!',
  ],
  [
    'Bạn có giao hàng không?',
    '> Quanh {district} thì mình tự mang qua, xa hơn bạn chịu phí giao giúp mình.',
    'Mình được xem hàng rồi mới trả tiền chứ?',
    '> Được chứ, ưng thì lấy, không thì thôi.',
    `> ${PHOTOS}`,
    'Để mình hỏi ý người nhà rồi báo bạn liền.',
  ],
];

/** Adds a talk that ends at `endsAt`; only its last message is unread. */
function addTalk(db: Db, item: Item, buyerId: number, lines: string[], endsAt: number, random: Random): void {
  const conversation = openConversation(db, item, buyerId);
  const district = db.districts.find(({ id }) => id === item.districtId)!.shortName ?? '';
  // Shortens the steps for a young item, so that no line is older than the item. Six lines ending
  // 30 minutes after its creation are 5 minutes apart; with two hours, the limit of 9 applies.
  const stepMs = Math.min(9 * MINUTE_MS, (endsAt - item.createdAt.getTime()) / lines.length);
  lines.forEach((line, index) => {
    const remaining = lines.length - 1 - index;
    const senderId = line.startsWith('>') ? item.sellerId : buyerId;
    // The seller's mark has to go first, or the photo marker wouldn't match below. Each
    // placeholder is replaced once per line.
    const text = line
      .replace('> ', '')
      .replace('{price}', formatMoneyVND(item.price))
      .replace('{offer}', formatMoneyVND(roundPrice(item.price * 0.8)))
      .replace('{district}', district);
    const content =
      text === PHOTOS
        ? { messageType: 'IMAGE' as const, detail: item.pictures.map(({ imageName }) => imageName) }
        : { messageType: 'TEXT' as const, text };
    // The last line falls exactly on `endsAt` and draws no random number. With two lines to follow
    // and 9-minute steps, a line falls 13.5 to 18 minutes before the end; each line varies by at
    // most half a step, so they can't change places.
    const createdAt = new Date(endsAt - (remaining && (remaining - random.next() / 2) * stepMs));
    const message = storeMessage(db, conversation, { ...content, senderId }, createdAt);
    if (remaining) {
      message.unreadBy = [];
    }
  });
}

/** The marketplace tells a seller that an item was approved. */
function addApproval(db: Db, item: Item): void {
  // With the marketplace as buyer, the seller can read this conversation but not answer in it.
  const conversation = openConversation(db, item, MARKETPLACE_ID);
  for (const text of [
    `Mặt hàng "${item.name}" của bạn đã được duyệt và đang hiển thị với hàng xóm.`,
    'Mẹo nhỏ: trả lời tin nhắn sớm và hẹn xem hàng ở nơi đông người để bán nhanh, an toàn hơn.',
  ]) {
    // `storeMessage` lists the seller as not having read it, so that is cleared again. Both texts
    // share one time and keep their order by position.
    storeMessage(db, conversation, { messageType: 'TEXT', senderId: MARKETPLACE_ID, text }, item.createdAt).unreadBy =
      [];
  }
}

/** Each seller has conversations with up to three users who liked their items, and one with the marketplace. */
export function chatSamples(base: Db, now: Date, random: Random): Pick<Db, 'conversations' | 'messages'> {
  // A shallow copy with its own two lists: the helpers add to these, while `base` keeps its lists
  // and the items and people are shared.
  const db: Db = { ...base, conversations: [], messages: [] };
  for (const seller of neighbours(db)) {
    // Items sold by bidding get neither talks nor an approval message.
    const onSale = db.items.filter(
      ({ sellerId, statusId, sellingType }) =>
        sellerId === seller.id && statusId === PRODUCT_STATUS.DANG_BAN && sellingType !== 'BIDDING',
    );
    const liked = db.likes.flatMap(({ personId, itemId }) => {
      const item = onSale.find(({ id }) => id === itemId);
      return item && personId !== seller.id ? [[personId, item] as const] : [];
    });
    // The map keeps one entry per person, so somebody who liked several items asks only about the
    // last of them.
    [...new Map(liked)].slice(0, 3).forEach(([buyerId, item], index) => {
      // An item two days old and a factor of 0.5 end the talk one day ago, after the item's
      // creation and before now.
      const ageMs = Math.min(MAX_AGE_MS, now.getTime() - item.createdAt.getTime()) * random.between(0.01, 0.9);
      // The seller with id 1 gets talks 0, 1 and 2, the next one 2, 3 and 4, so no seller has the
      // same talk twice.
      addTalk(db, item, buyerId, TALKS[((seller.id - 1) * 2 + index) % TALKS.length]!, now.getTime() - ageMs, random);
    });
    // Takes the last item on sale, or does nothing for a seller who has none.
    onSale.slice(-1).forEach(item => addApproval(db, item));
  }
  return { conversations: db.conversations, messages: db.messages };
}
