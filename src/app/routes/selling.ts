import { deferredScreen } from '@/components/deferred/deferredScreen';

import type { Screens } from './types';

export const sellingScreens: Screens = {
  CarouselTab: {
    navigators: ['tabs'],
    component: deferredScreen(() => import('../MainTabbar/ComingSoonTab'), 'ComingSoonTab'),
  },
};
