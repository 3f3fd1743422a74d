/*
 * Turns an invoice's payment method into labelled amounts for the price box of the form, the
 * payment detail sheet and the headline of a receipt. The functions are pure and default to an
 * empty method, so they work before one is chosen. Both row builders share the fee rows but differ
 * in which zero or missing amounts they leave out.
 */
import type { FeeAmount, InvoicePaymentMethod } from '@/models/InvoiceDetail';

import type { FeeLine } from './AmountRow';

const COD_TITLE = 'Tiền thanh toán qua COD';

/**
 * Gives a list of one or none, ready to be spread. The fee object is tested, not its price: a fee
 * lowered from 20 to 0 keeps its row, with amount 20 and actual 0.
 */
const feeLine = (name: string, fee?: FeeAmount | null): FeeLine[] =>
  fee ? [{ name, amount: fee.originalPrice, actual: fee.price }] : [];

/** The rows of the form's price box. `invoicePrice` stands in until a method with a price is chosen. */
export function priceBoxLinesOf(method: InvoicePaymentMethod = {}, invoicePrice?: number | null): FeeLine[] {
  const { name, price, shippingFee, guaranteeFee, totalAmount, depositAmount } = method;
  // A total or deposit of 0 gets no row here. With a total of 100 and a deposit of 5 both rows
  // show and the deposit is highlighted; without a deposit the total is.
  return [
    { name: 'Giá đặt mua', actual: price ?? invoicePrice ?? undefined },
    ...feeLine('Phí giao hàng', shippingFee),
    ...feeLine('Phí bảo đảm', guaranteeFee),
    ...(totalAmount ? [{ name: 'Tổng thanh toán', actual: totalAmount, highlight: !depositAmount }] : []),
    ...(depositAmount ? [{ name, actual: depositAmount, highlight: true }] : []),
  ];
}

/** The rows of the payment detail sheet. */
export function feeLinesOf(method: InvoicePaymentMethod = {}): FeeLine[] {
  const { type, price, shippingFee, guaranteeFee, totalAmount, depositAmount } = method;
  const isDeposit = type === 'DEPOSIT';
  // Only undefined drops the row; null and 0 keep it.
  const line = (name: string, actual?: number | null, highlight = false) =>
    actual === undefined ? [] : [{ name, actual, highlight }];
  return [
    ...line('Giá đặt mua', price),
    ...feeLine('Phí giao hàng', shippingFee),
    ...feeLine('Phí đảm bảo', guaranteeFee),
    ...line('Tổng thanh toán', totalAmount, !isDeposit),
    ...(isDeposit ? line('Tổng cọc (5%)', depositAmount, true) : []),
  ];
}

interface NamedAmount {
  title: string;
  amount?: number | null;
}

/** The amount that a receipt leads with and, for a deposit, the other share of the total. */
export function headlineOf(method: InvoicePaymentMethod = {}): [headline: NamedAmount, rest?: NamedAmount] {
  const { type, status, totalAmount, depositAmount, codAmount } = method;
  // A missing type also ends here, with one headline and no rest.
  if (type !== 'DEPOSIT') {
    return [{ title: type === 'PAY_ALL' ? 'Tổng tiền thanh toán' : 'Tiền thanh toán', amount: totalAmount }];
  }
  const cod = { title: COD_TITLE, amount: codAmount };
  // The deposit leads until the purchase is finished, then the COD share does; the other one
  // follows as the rest.
  return status === 'FINISHED'
    ? [cod, { title: 'Tiền đã cọc', amount: depositAmount }]
    : [{ title: 'Tiền cọc', amount: depositAmount }, cod];
}
