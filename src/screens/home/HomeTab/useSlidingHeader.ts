import { useEffect, useState } from 'react';
import { Animated, Platform } from 'react-native';

import { useIsTouring } from '@/components/tour/TourGuide';
import { useAppEvent } from '@/hooks/navigation/useAppEvent';
import { AppEvents } from '@/utils/AppEvents';

import { HOME_HEADER_HEIGHT } from '../FeedTabContext';

/** How far each page has scrolled. With one number for both, the header would jump by their difference. */
export type PageOffsets = Record<string, Animated.Value>;

const REVEALING = 200;

/** A pull beyond the list's top counts as nothing. */
const belowTop = (offset: Animated.Value) =>
  offset.interpolate({ inputRange: [0, 1], outputRange: [0, 1], extrapolateLeft: 'clamp' });

function createSlidingHeader() {
  const offsets = { MorvaniFeeds: new Animated.Value(0), FollowingFeeds: new Animated.Value(0) };
  const drawnBack = new Animated.Value(0);
  const scrolled = Animated.add(belowTop(offsets.MorvaniFeeds), belowTop(offsets.FollowingFeeds));
  const hidden = Animated.diffClamp(Animated.subtract(scrolled, drawnBack), 0, HOME_HEADER_HEIGHT);
  let toValue = 0;

  return {
    offsets,
    /** Upwards, so never above 0. */
    shift: Animated.multiply(hidden, -1),
    /** Acts like scrolling up by the header's height. */
    reveal() {
      toValue += HOME_HEADER_HEIGHT;
      Animated.timing(drawnBack, { toValue, duration: REVEALING, useNativeDriver: Platform.OS !== 'web' }).start();
    },
  };
}

/** The header leaves while a page scrolls down and comes back as soon as it scrolls up. */
export function useSlidingHeader() {
  const [header] = useState(createSlidingHeader);
  const isTouring = useIsTouring();

  // What a reload leaves may be too short to scroll the header back in.
  useAppEvent(AppEvents.HOMESCREEN_ON_NEWSFEED_REFRESH, header.reveal);
  useEffect(() => {
    if (isTouring) {
      header.reveal();
    }
  }, [isTouring, header]);

  return header;
}
