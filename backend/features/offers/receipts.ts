/*
 * Checks the text of a buyer's delivery details and stores them for one item. Whether the person
 * may submit them at all is for the calling routes to settle first, because nothing here looks at
 * the item or an order.
 */
import type { ReceiptRequest } from '@/services/bidding/biddingApis';

import type { Db } from '../../core/db';
import { Refusal } from '../../core/responses';

const MAX_TEXT_LENGTH = 100;

export const receiptOf = ({ receipts }: Db, itemId: number | undefined, personId: number) =>
  receipts.find(each => each.itemId === itemId && each.personId === personId);

/**
 * The type guard lets `storeReceipt` read the lengths below without casts.
 */
const isFilled = (text: unknown): text is string => typeof text === 'string' && !!text.trim();

/** Checks a receipt and stores it in place of the buyer's earlier one for the item. */
export function storeReceipt(db: Db, itemId: number, personId: number, body: Partial<ReceiptRequest>): void {
  const { buyerName, buyerAddress, buyerPhone } = body;
  // The phone needs +84 and exactly nine digits: "+84900000001" passes, "0900000001" doesn't.
  if (!isFilled(buyerName) || !isFilled(buyerAddress) || !isFilled(buyerPhone) || !/^\+84\d{9}$/.test(buyerPhone)) {
    throw new Refusal(400, 'Thông tin nhận hàng không hợp lệ');
  }
  // Spaces at the ends count too; 100 passes, 101 is refused.
  if (Math.max(buyerName.length, buyerAddress.length) > MAX_TEXT_LENGTH) {
    throw new Refusal(400, `Tên và địa chỉ người nhận không được dài quá ${MAX_TEXT_LENGTH} ký tự`);
  }
  const earlier = receiptOf(db, itemId, personId);
  // On a first submission `earlier` is undefined, so the filter keeps every receipt.
  db.receipts = db.receipts.filter(each => each !== earlier);
  db.receipts.push({ itemId, personId, buyerName, buyerAddress, buyerPhone, updatedAt: new Date() });
}
