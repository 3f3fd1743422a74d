import type { OrderStepName, OrderStepProgress, OrderStepResult, PaymentMethodType } from '@/models/OrderStep';

export interface OrderStep {
  status: OrderStepProgress;
  result: OrderStepResult;
  updateAt?: Date;
  /** When a running step ends by itself. */
  endDate?: Date;
  note?: string;
}

/** A sale through the marketplace: of a won auction, a buy-now purchase or an accepted offer. */
export interface Order {
  id: number;
  conversationId: number;
  itemId: number;
  buyerId: number;
  sellerId: number;
  /** The agreed price, without fees. */
  price: number;
  /** Set when the money has arrived. */
  paidWith?: PaymentMethodType;
  step: OrderStepName;
  steps: Record<OrderStepName, OrderStep>;
  /** Set when the buyer has asked for a refund. */
  refundReason?: string;
  /** The id of its message in the conversation. */
  cardId?: number;
}

/** One visit to the payment page. A buy-now purchase has no order yet. */
export interface Checkout {
  /** The secret in the page's address. */
  token: string;
  buyerId: number;
  orderId?: number;
  itemId: number;
  price: number;
  type: PaymentMethodType;
  outcome?: 'success' | 'failure';
  /** The desk phone that opened it. */
  phone?: number;
}

/** A bank transfer that the buyer has been told to make; `id` is its reference. */
export interface Transfer {
  id: number;
  orderId: number;
  type: PaymentMethodType;
}

declare module '../../core/db' {
  interface Db {
    /** Oldest first. */
    orders: Order[];
    checkouts: Checkout[];
    transfers: Transfer[];
  }
}
