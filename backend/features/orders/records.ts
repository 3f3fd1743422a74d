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
  /** The id of its message in the conversation. */
  cardId?: number;
}

declare module '../../core/db' {
  interface Db {
    /** Oldest first. */
    orders: Order[];
  }
}
