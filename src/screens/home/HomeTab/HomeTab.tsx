/*
 * Lays out the home tab and connects the parts that react to scrolling. The header and the feeds
 * sit in one view that `shift` moves as a block, while the feeds receive the offsets to write to,
 * the post button's ref, and `reveal` to call when the tab changes. A single flag, `guidePost`,
 * decides whether the user gets the feeds, the search and the floating button, or the invitation
 * to post.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useRef } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import type { FloatingButtonHandle } from '@/components/buttons/FloatingButton';
import { Page } from '@/components/layout/Page';
import { clipped } from '@/platform/styles/hiding';
import { guidePostSelector } from '@/state/selectors';
import { AppColors } from '@/theme/colors';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';

import { HOME_HEADER_HEIGHT_PX } from '../FeedTabContext';

import { FloatingPostButton } from './FloatingPostButton';
import { HomeFeedTabs } from './HomeFeedTabs';
import { HomeHeader } from './HomeHeader';
import { NewMessagesNotice } from './NewMessagesBubble';
import { useSlidingHeader } from './useSlidingHeader';

/**
 * Kept outside the component because useFocusEffect runs again for a new callback, so an inline
 * one would emit the event, and refetch the header's counts, on each render.
 */
const emitFocus = () => emitter.emit(AppEvents.HOMESCREEN_ON_SCREEN_FOCUS);

/** Wraps the feeds with a collapsing header, the post button and the new-messages bubble. */
export function HomeTab() {
  const guidePost = useSelector(guidePostSelector.selector, guidePostSelector.equalityFn) === true;
  const { offsets, shift, reveal } = useSlidingHeader();
  const postButtonRef = useRef<FloatingButtonHandle>(null);
  useFocusEffect(emitFocus);

  // The post button is outside the sliding view, so it stays put while the header collapses. The
  // notice comes last, so that it is drawn over the button.
  return (
    <Page reachesBottom>
      <View style={[styles.screen, clipped]}>
        <Animated.View style={[styles.sliding, { transform: [{ translateY: shift }] }]}>
          <HomeHeader canSearch={guidePost} />
          <HomeFeedTabs guidePost={guidePost} offsets={offsets} postButtonRef={postButtonRef} onSwitch={reveal} />
        </Animated.View>
      </View>
      {guidePost && <FloatingPostButton ref={postButtonRef} />}
      <NewMessagesNotice />
    </Page>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white, flex: 1 },
  // Taller than the tab by the header's height, so that sliding needs no re-layout.
  sliding: { ...StyleSheet.absoluteFill, bottom: -HOME_HEADER_HEIGHT_PX },
});
