/*
 * Registers the product routes, such as its details, comments, audio and report, in the main
 * navigator. The screens are deferred, and two entries change how they are presented.
 */
import { deferredScreen } from '@/components/deferred/deferredScreen';
import { formSheetOptions } from '@/platform/formSheet/formSheetOptions';

import type { Screens } from './types';

/**
 * `AudioDetailContent` opens with the shared form sheet options. `ViewComments` also comes up from
 * the bottom, but through its animation alone: it has no `presentation`, so it remains an ordinary
 * screen of the stack when another one covers it.
 */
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
  ReportProduct: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/product/ReportProduct/ReportProduct'), 'ReportProduct'),
  },
  ViewComments: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/product/ViewComments/ViewComments'), 'ViewComments'),
    options: { animation: 'slide_from_bottom' },
  },
};
