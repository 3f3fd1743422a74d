/*
 * Renders the two feed tabs and wraps each page with what its feed needs: a scroll offset of its
 * own, the shared post button ref and an error boundary. The offset is picked by route name and
 * published through FeedTabProvider, from where the feed's scroll handlers write to it.
 */
import { memo, type PropsWithChildren, type ReactNode, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';

import { deferredScreen } from '@/components/deferred/deferredScreen';
import { ErrorBoundary } from '@/components/feedback/ErrorBoundary';
import { TopTabs } from '@/components/layout/TopTabs';

import { POST_BUTTON_CLEARANCE_PX } from '../bottomSpacing';
import { type FeedTab, FeedTabProvider } from '../FeedTabContext';
import { HomeScreen } from '../HomeScreen/HomeScreen';

import { HomeEmptyState } from './HomeEmptyState';
import type { PageOffsets } from './useSlidingHeader';

interface HomeFeedTabsProps extends Pick<FeedTab, 'postButtonRef'> {
  /** While false, the invitation to post replaces the pages. Their routes stay registered, so navigating home works. */
  guidePost: boolean;
  /**
   * Needs an entry for both route names below, because the lookup asserts that one exists.
   */
  offsets: PageOffsets;
  /**
   * Runs on the navigator's state events, which include a change of tab.
   */
  onSwitch: () => void;
}

const getFeed = () => HomeScreen;
/**
 * Created once at module level, since a new component type on each render would remount the page.
 */
const Followed = deferredScreen(
  () => import('../ProductsOfUsersFollowed/ProductsOfUsersFollowed'),
  'ProductsOfUsersFollowed',
);

export const HomeFeedTabs = memo(function HomeFeedTabs({
  guidePost,
  offsets,
  postButtonRef,
  onSwitch,
}: HomeFeedTabsProps) {
  return (
    <TopTabs.Navigator
      layout={({ children }) => (guidePost ? <>{children}</> : <HomeEmptyState />)}
      screenLayout={({ route, children }) => (
        <Page offsetY={offsets[route.name]!} postButtonRef={postButtonRef}>
          {children}
        </Page>
      )}
      screenListeners={{ state: onSwitch }}
    >
      <TopTabs.Screen name="MorvaniFeeds" getComponent={getFeed} options={{ title: 'Khám phá' }} />
      <TopTabs.Screen name="FollowingFeeds" component={Followed} options={{ title: 'Từ hàng xóm' }} />
    </TopTabs.Navigator>
  );
});

function Page({ offsetY, postButtonRef, children }: FeedTab & { children: ReactNode }) {
  // A new object on each render would re-render the context's consumers; this one changes only
  // with the offset or the ref.
  const feedTab = useMemo(() => ({ offsetY, postButtonRef }), [offsetY, postButtonRef]);
  return (
    <FeedTabProvider value={feedTab}>
      <ErrorBoundary Frame={AbovePostButton}>{children}</ErrorBoundary>
    </FeedTabProvider>
  );
}

/** Keeps the floating post button from covering the error view's retry button. */
const AbovePostButton = ({ children }: PropsWithChildren) => <View style={styles.abovePostButton}>{children}</View>;

const styles = StyleSheet.create({ abovePostButton: { flex: 1, paddingBottom: POST_BUTTON_CLEARANCE_PX } });
