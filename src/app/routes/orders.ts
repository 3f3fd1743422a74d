/*
 * Registers the invoice, payment and transaction routes in the main navigator, with their modules
 * behind deferred imports. None of them sets initial params, so the caller has to pass what a
 * screen needs.
 */
import { deferredScreen } from '@/components/deferred/deferredScreen';

import type { Screens } from './types';

/**
 * `PayAProductByOrder` and `PayAProductByProductId` come from one module and differ in the name
 * given to `deferredScreen`, so swapping those strings would swap the screens. The two invoice
 * routes have a module each.
 */
export const orderScreens: Screens = {
  InvoiceByOrder: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/orders/InvoiceByOrder/InvoiceByOrder'), 'InvoiceByOrder'),
  },
  InvoiceByProductId: {
    navigators: ['main'],
    component: deferredScreen(
      () => import('@/screens/orders/InvoiceByProductId/InvoiceByProductId'),
      'InvoiceByProductId',
    ),
  },
  OrderTransaction: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/orders/OrderTransaction/OrderTransaction'), 'OrderTransaction'),
  },
  PayAProductByOrder: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/orders/PayAProduct/PayAProduct'), 'PayAProductByOrder'),
  },
  PayAProductByProductId: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/orders/PayAProduct/PayAProduct'), 'PayAProductByProductId'),
  },
  PaymentMethod: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/orders/PaymentMethod/PaymentMethod'), 'PaymentMethod'),
  },
  PaymentTransfer: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/orders/PaymentTransfer/PaymentTransfer'), 'PaymentTransfer'),
  },
};
