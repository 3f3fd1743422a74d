import { deferredScreen } from '@/components/deferred/deferredScreen';

import type { Screens } from './types';

export const productScreens: Screens = {
  ProductDetail: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/product/ProductDetail/ProductDetail'), 'ProductDetail'),
  },
};
