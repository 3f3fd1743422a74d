import { deferredScreen } from '@/components/deferred/deferredScreen';

import type { Screens } from './types';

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
};
