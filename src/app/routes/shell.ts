/*
 * Registers the app's frame: the blank first screen, the tab bar, the forced update and some
 * general screens. `Blank` and `MainTabbar` are imported directly, the others deferred.
 */
import { deferredScreen } from '@/components/deferred/deferredScreen';

import { MainTabbar } from '../MainTabbar/MainTabbar';
import { Blank } from '../navigation/Blank';

import type { Screens } from './types';

/**
 * `ForceUpdateApp` is the first route of its navigator, so nobody navigates to it with params;
 * `initialParams` supplies `force: true` instead.
 */
export const shellScreens: Screens = {
  Blank: { navigators: ['waiting'], getComponent: () => Blank },
  ForceUpdateApp: {
    navigators: ['forceUpdate'],
    component: deferredScreen(() => import('@/screens/shell/UpdateApp/UpdateApp'), 'UpdateApp'),
    initialParams: { force: true },
  },
  ImagesZoomViewer: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/shell/ImagesZoomViewer/ImagesZoomViewer'), 'ImagesZoomViewer'),
  },
  MainTabbar: { navigators: ['main'], getComponent: () => MainTabbar },
  Maintaining: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/shell/Maintaining/Maintaining'), 'Maintaining'),
  },
  WhatNew: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/shell/WhatNew/WhatNew'), 'WhatNew'),
  },
};
