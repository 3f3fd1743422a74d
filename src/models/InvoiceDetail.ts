import type { PaymentMethodType } from './OrderStep';

export interface FeeAmount {
  price?: number | null;
  /** Before the reduction. */
  originalPrice?: number | null;
}

/** One way to pay an invoice. All amounts are the backend's, in dong. */
export interface InvoicePaymentMethod {
  type?: PaymentMethodType;
  name?: string;
  price?: number | null;
  shippingFee?: FeeAmount | null;
  guaranteeFee?: FeeAmount | null;
  totalAmount?: number | null;
  depositAmount?: number | null;
  /** What remains to be paid on delivery after a deposit. */
  codAmount?: number | null;
  /** Absent until something is paid. */
  status?: 'DEPOSITED' | 'FINISHED' | null;
}

export interface InvoiceDetail {
  id?: number;
  productId?: number;
  buyerId?: number | string;
  buyerName?: string | null;
  buyerAddress?: string | null;
  buyerPhone?: string | null;
  price?: number | null;
  /** The method that was already chosen. */
  payByMethod?: InvoicePaymentMethod | null;
  paymentMethods?: InvoicePaymentMethod[] | null;
  productName?: string;
  categoryName?: string;
  conditionName?: string;
  productThumb?: string;
  sellerName?: string;
  sellerAvatar?: string;
}
