import { deferredScreen } from '@/components/deferred/deferredScreen';
import { formSheetOptions } from '@/platform/formSheet/formSheetOptions';

import type { Screens } from './types';

export const productScreens: Screens = {
  AddProofByCamera: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/product/AddProofByCamera/AddProofByCamera'), 'AddProofByCamera'),
  },
  AudioDetailContent: {
    navigators: ['main'],
    options: formSheetOptions,
    component: deferredScreen(
      () => import('@/screens/product/AudioDetailContent/AudioDetailContent'),
      'AudioDetailContent',
    ),
  },
  AudioExperience: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/product/AudioExperience/AudioExperience'), 'AudioExperience'),
  },
  ProductDetail: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/product/ProductDetail/ProductDetail'), 'ProductDetail'),
  },
};
