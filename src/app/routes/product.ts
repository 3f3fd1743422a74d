import { deferredScreen } from '@/components/deferred/deferredScreen';

import type { Screens } from './types';

export const productScreens: Screens = {
  AddProofByCamera: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/product/AddProofByCamera/AddProofByCamera'), 'AddProofByCamera'),
  },
  ProductDetail: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/product/ProductDetail/ProductDetail'), 'ProductDetail'),
  },
};
