import { useEffect, useState } from 'react';
import { Animated, Platform } from 'react-native';

import { useIsTouring } from '@/components/tour/TourGuide';
import { useAppEvent } from '@/hooks/navigation/useAppEvent';
import { AppEvents } from '@/utils/AppEvents';

import { HOME_HEADER_HEIGHT_PX } from '../FeedTabContext';

/** Each page's scroll offset. With one shared value the header would jump when switching pages. */
export type PageOffsets = Record<string, Animated.Value>;

const REVEAL_MS = 200;

/** Clamps overscroll at the top to zero. */
const clampOverscroll = (offset: Animated.Value) =>
  offset.interpolate({ inputRange: [0, 1], outputRange: [0, 1], extrapolateLeft: 'clamp' });

function createSlidingHeader() {
  const offsets = { MorvaniFeeds: new Animated.Value(0), FollowingFeeds: new Animated.Value(0) };
  const revealOffset = new Animated.Value(0);
  const scrolled = Animated.add(clampOverscroll(offsets.MorvaniFeeds), clampOverscroll(offsets.FollowingFeeds));
  const hidden = Animated.diffClamp(Animated.subtract(scrolled, revealOffset), 0, HOME_HEADER_HEIGHT_PX);
  let toValue = 0;

  return {
    offsets,
    /** The header's translateY, zero or negative. */
    shift: Animated.multiply(hidden, -1),
    /** Acts like scrolling up by the header's height. */
    reveal() {
      toValue += HOME_HEADER_HEIGHT_PX;
      Animated.timing(revealOffset, { toValue, duration: REVEAL_MS, useNativeDriver: Platform.OS !== 'web' }).start();
    },
  };
}

/** Hides the header while a page scrolls down, and shows it as soon as the page scrolls up. */
export function useSlidingHeader() {
  const [header] = useState(createSlidingHeader);
  const isTouring = useIsTouring();

  // After a reload the list may be too short to scroll the header back in.
  useAppEvent(AppEvents.HOMESCREEN_ON_NEWSFEED_REFRESH, header.reveal);
  useEffect(() => {
    if (isTouring) {
      header.reveal();
    }
  }, [isTouring, header]);

  return header;
}
