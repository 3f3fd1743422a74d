/*
 * Registers the routes for writing a post: its photos, audio, description, rules and the
 * permissions it asks for. The screens are deferred, and all of them are available in the main
 * navigator. `AudioShoudKnow` takes the form sheet options shared with other routes, so a change
 * to that object reaches further than this table.
 */
import { deferredScreen } from '@/components/deferred/deferredScreen';
import { formSheetOptions } from '@/platform/formSheet/formSheetOptions';

import type { Screens } from './types';

/**
 * `PhotoRequestPermission` is also listed in `auth` and `converting`, so it can open by name
 * before the main screens are there. Removing one of those names would make the route unknown to
 * that navigator. The route `AudioShoudKnow` loads `AudioShoudKnowScreen`: route and component
 * names needn't match.
 */
export const postingScreens: Screens = {
  AudioShoudKnow: {
    navigators: ['main'],
    options: formSheetOptions,
    component: deferredScreen(
      () => import('@/screens/posting/AudioShoudKnowScreen/AudioShoudKnowScreen'),
      'AudioShoudKnowScreen',
    ),
  },
  ChooseOneStep: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/posting/ChooseOneStep/ChooseOneStep'), 'ChooseOneStep'),
  },
  ChooseShoesSize: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/posting/ChooseShoesSize/ChooseShoesSize'), 'ChooseShoesSize'),
  },
  PhotoRequestPermission: {
    navigators: ['auth', 'converting', 'main'],
    component: deferredScreen(
      () => import('@/screens/posting/PhotoRequestPermission/PhotoRequestPermission'),
      'PhotoRequestPermission',
    ),
  },
  PostDescription: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/posting/PostDescription/PostDescription'), 'PostDescription'),
  },
  PostRules: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/posting/PostRules/PostRules'), 'PostRules'),
  },
  PostSuccess: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/posting/PostSuccess/PostSuccess'), 'PostSuccess'),
  },
  PreviewPhotos: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/posting/PreviewPhotos/PreviewPhotos'), 'PreviewPhotos'),
  },
  ProductEditting: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/posting/ProductEditting/ProductEditting'), 'ProductEditting'),
  },
  RecordPermission: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/posting/RecordPermission/RecordPermission'), 'RecordPermission'),
  },
  TakePhotos: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/posting/TakePhotos/TakePhotos'), 'TakePhotos'),
  },
};
