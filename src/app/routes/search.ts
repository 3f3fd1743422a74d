/*
 * Registers the search routes: the results, saved keywords and the screens that choose filters.
 * They are in the main navigator, deferred, and without options or initial params.
 */
import { deferredScreen } from '@/components/deferred/deferredScreen';

import type { Screens } from './types';

/**
 * `FilterAdvancedModal` loads the component `FilterModal`. Despite both names it sets no
 * `presentation`, so it opens like the other screens here, with the default slide. Callers
 * navigate by the key on the left; the string given to `deferredScreen` plays no part in that.
 */
export const searchScreens: Screens = {
  ChooseCateMutiSub: {
    navigators: ['main'],
    component: deferredScreen(
      () => import('@/screens/search/ChooseCateMutiSub/ChooseCateMutiSub'),
      'ChooseCateMutiSub',
    ),
  },
  ChooseDistane: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/search/ChooseDistane/ChooseDistane'), 'ChooseDistane'),
  },
  ChoosePrice: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/search/ChoosePrice/ChoosePrice'), 'ChoosePrice'),
  },
  FilterAdvancedModal: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/search/FilterModal/FilterModal'), 'FilterModal'),
  },
  KeywordList: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/search/KeywordList/KeywordList'), 'KeywordList'),
  },
  MutiChooseOneStep: {
    navigators: ['main'],
    component: deferredScreen(
      () => import('@/screens/search/MutiChooseOneStep/MutiChooseOneStep'),
      'MutiChooseOneStep',
    ),
  },
  SaveKey: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/search/SaveKey/SaveKey'), 'SaveKey'),
  },
  SearchResults: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/search/SearchResults/SearchResults'), 'SearchResults'),
  },
};
