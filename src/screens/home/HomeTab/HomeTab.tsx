import { useFocusEffect } from '@react-navigation/native';
import { useRef } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';

import { clipped } from '@/platform/styles/hiding';
import { guidePostSelector } from '@/state/selectors';
import { AppColors } from '@/theme/colors';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';

import { HOME_HEADER_HEIGHT, type PostButtonHandle } from '../FeedTabContext';

import { FloatingPostButton } from './FloatingPostButton';
import { HomeFeedTabs } from './HomeFeedTabs';
import { HomeHeader } from './HomeHeader';
import { NewMessagesNotice } from './NewMessagesBubble';
import { useSlidingHeader } from './useSlidingHeader';

const tellFocus = () => emitter.emit(AppEvents.HOMESCREEN_ON_SCREEN_FOCUS);

/** Frames the feeds: a header that makes way for them, the post button, and a word about new messages. */
export function HomeTab() {
  const { top } = useSafeAreaInsets();
  const guidePost = useSelector(guidePostSelector.selector, guidePostSelector.equalityFn) === true;
  const { offsets, shift, reveal } = useSlidingHeader();
  const postButtonRef = useRef<PostButtonHandle>(null);
  useFocusEffect(tellFocus);

  return (
    <View style={[styles.screen, { paddingTop: top }]}>
      <View style={[styles.screen, clipped]}>
        <Animated.View style={[styles.sliding, { transform: [{ translateY: shift }] }]}>
          <HomeHeader canSearch={guidePost} />
          <HomeFeedTabs guidePost={guidePost} offsets={offsets} postButtonRef={postButtonRef} onSwitch={reveal} />
        </Animated.View>
      </View>
      {guidePost && <FloatingPostButton ref={postButtonRef} />}
      <NewMessagesNotice />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white, flex: 1 },
  // Taller than the tab by what slides out, so that nothing is laid out anew while it moves.
  sliding: { ...StyleSheet.absoluteFill, bottom: -HOME_HEADER_HEIGHT },
});
