/** In the order in which they happen: payment, delivery, the buyer's confirmation. */
export type OrderStepName = 'PURCHASE' | 'DELIVERY' | 'CHECKING';

/** Any other value than "TODO" and "DOING" means that the step is over. */
export type OrderStepProgress = 'TODO' | 'DOING' | 'DONE';

/** "NONE" while the step runs. */
export type OrderStepResult = 'NONE' | 'SUCCESS' | 'CANCEL' | 'FAILURE' | 'REFUND';

export type OrderRole = 'BUYER' | 'SELLER';

export type PaymentMethodType = 'DEPOSIT' | 'PAY_ALL';
