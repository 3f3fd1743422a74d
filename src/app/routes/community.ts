/*
 * Registers the community routes: threads, groups, reports and the flow that creates a thread.
 * Most entries go to the main navigator, `Community` is a tab, and the `createThread` navigator
 * holds the screens of its own flow. Screens are wrapped with `deferredScreen`, while
 * `CreateAThreadStack` is a nested navigator returned by a getter. `ThreadDetail` works out its
 * animation from the navigation state, so its entry depends on what lies below it in the stack.
 */
import { deferredScreen } from '@/components/deferred/deferredScreen';

import { CreateAThreadStack } from '../navigation/nestedStacks';

import type { Screens } from './types';

/**
 * `CreateAThread` is listed twice: in `main`, and in `createThread`, whose first route it is.
 * `ThreadSelection` exists in `createThread` alone, so it can be reached by name only where that
 * navigator is mounted.
 */
export const communityScreens: Screens = {
  Community: {
    navigators: ['tabs'],
    component: deferredScreen(
      () => import('@/screens_duskleaf/community/CommunityPage/CommunityPage'),
      'CommunityPage',
    ),
  },
  CommunityActivesPage: {
    navigators: ['main'],
    component: deferredScreen(
      () => import('@/screens_duskleaf/community/CommunityActivesPage/CommunityActivesPage'),
      'CommunityActivesPage',
    ),
  },
  CreateAThread: {
    navigators: ['main', 'createThread'],
    component: deferredScreen(
      () => import('@/screens_duskleaf/community/CreateAThread/CreateAThread'),
      'CreateAThread',
    ),
  },
  CreateAThreadStack: { navigators: ['main'], getComponent: () => CreateAThreadStack },
  CreateGroup: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens_duskleaf/community/CreateGroup/CreateGroup'), 'CreateGroup'),
  },
  EditAThread: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens_duskleaf/community/EditAThread/EditAThread'), 'EditAThread'),
  },
  GroupDetail: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens_duskleaf/community/GroupDetail/GroupDetail'), 'GroupDetail'),
  },
  GroupManagement: {
    navigators: ['main'],
    component: deferredScreen(
      () => import('@/screens_duskleaf/community/GroupManagement/GroupManagement'),
      'GroupManagement',
    ),
  },
  InviteGroup: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens_duskleaf/community/InviteGroup/InviteGroup'), 'InviteGroup'),
  },
  MemberGroup: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens_duskleaf/community/MemberGroup/MemberGroup'), 'MemberGroup'),
  },
  MembersOfThread: {
    navigators: ['main'],
    component: deferredScreen(
      () => import('@/screens_duskleaf/community/MembersOfThread/MembersOfThread'),
      'MembersOfThread',
    ),
  },
  ReportAComment: {
    navigators: ['main'],
    component: deferredScreen(
      () => import('@/screens_duskleaf/community/ReportAComment/ReportAComment'),
      'ReportAComment',
    ),
  },
  ReportAThread: {
    navigators: ['main'],
    component: deferredScreen(
      () => import('@/screens_duskleaf/community/ReportAThread/ReportAThread'),
      'ReportAThread',
    ),
  },
  ReportGroup: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens_duskleaf/community/ReportGroup/ReportGroup'), 'ReportGroup'),
  },
  RuleForBoost: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens_duskleaf/community/RuleForBoost/RuleForBoost'), 'RuleForBoost'),
  },
  SaveThread: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens_duskleaf/community/SaveThread/SaveThread'), 'SaveThread'),
  },
  ShareableProduct: {
    navigators: ['main'],
    component: deferredScreen(
      () => import('@/screens_duskleaf/community/ShareableProduct/ShareableProduct'),
      'ShareableProduct',
    ),
    options: { animation: 'slide_from_bottom' },
  },
  ThreadDetail: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens_duskleaf/community/ThreadDetail/ThreadDetail'), 'ThreadDetail'),
    // Moving on to the next thread looks like scrolling down.
    options: ({ navigation, route }) => {
      // The options are a function because the answer differs between two screens of the same
      // route. The state is read when the function runs, so it reflects the stack at that moment.
      const { routes } = navigation.getState();
      // Finds this screen by `key`, since several `ThreadDetail` screens can be in the stack under
      // one name. With [MainTabbar, ThreadDetail a, ThreadDetail b], b is at index 2 and the
      // screen below it is a, at index 1.
      const below = routes[routes.findIndex(({ key }) => key === route.key) - 1];
      // For b above, the screen below is a thread, so b slides up; for a it is `MainTabbar`, so
      // the empty options keep the default animation. The lowest screen looks up index -1 and gets
      // undefined, which `?.` turns into the default too.
      return below?.name === 'ThreadDetail' ? { animation: 'slide_from_bottom' } : {};
    },
  },
  ThreadSelection: {
    navigators: ['createThread'],
    component: deferredScreen(
      () => import('@/screens_duskleaf/community/ThreadSelection/ThreadSelection'),
      'ThreadSelection',
    ),
  },
  TolvoKarma: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens_duskleaf/community/TolvoKarma/TolvoKarma'), 'TolvoKarma'),
  },
};
