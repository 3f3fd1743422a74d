/*
 * Works out what a purchase costs under each payment method, and checks method types that arrive
 * in requests. The full breakdown is built in one place, and amountDue takes from it the part that
 * is paid in the app, so the two can't disagree.
 */
import type { InvoicePaymentMethod } from '@/models/InvoiceDetail';
import type { PaymentMethodType } from '@/models/OrderStep';

import { Refusal } from '../../core/responses';

const SHIPPING_FEE = { price: 22_000, originalPrice: 30_000 };
const GUARANTEE_PERCENT = 2;
const DEPOSIT_PERCENT = 5;

export const PAYMENT_METHOD_TYPES: PaymentMethodType[] = ['DEPOSIT', 'PAY_ALL'];

const percentOf = (amount: number, percent: number) => Math.round((amount * percent) / 100);

/** The fees and amounts of buying at `price`. Paying in full halves the guarantee fee. */
export function paymentMethodOf(price: number, type: PaymentMethodType) {
  const originalPrice = percentOf(price, GUARANTEE_PERCENT);
  const guaranteeFee =
    type === 'PAY_ALL' ? { price: percentOf(originalPrice, 50), originalPrice } : { price: originalPrice };
  // At a price of 1,000,000, PAY_ALL adds 22,000 shipping and a halved fee of 10,000, in total
  // 1,032,000. DEPOSIT adds the full fee of 20,000, in total 1,042,000, of which 52,100 is the
  // deposit and 989,900 is left for codAmount.
  const totalAmount = price + SHIPPING_FEE.price + guaranteeFee.price;
  const depositAmount = type === 'DEPOSIT' ? percentOf(totalAmount, DEPOSIT_PERCENT) : undefined;
  return {
    type,
    name: type === 'DEPOSIT' ? `Đặt cọc ${DEPOSIT_PERCENT}%` : 'Thanh toán toàn bộ',
    price,
    shippingFee: SHIPPING_FEE,
    guaranteeFee,
    totalAmount,
    depositAmount,
    codAmount: depositAmount && totalAmount - depositAmount,
  } satisfies InvoicePaymentMethod;
}

/** What the buyer pays in the app. */
export function amountDue(price: number, type: PaymentMethodType): number {
  const { depositAmount, totalAmount } = paymentMethodOf(price, type);
  return depositAmount ?? totalAmount;
}

export function checkedMethodType(value: unknown): PaymentMethodType {
  const type = PAYMENT_METHOD_TYPES.find(each => each === value);
  if (!type) {
    throw new Refusal(400, 'Hình thức thanh toán không hợp lệ');
  }
  return type;
}
