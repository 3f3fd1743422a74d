/*
 * Derives the current page and a text opacity from the scroll offset of a paged ScrollView.
 * Touches, autoplay and showPage all just move the scroller, and the page changes when the
 * resulting scroll events arrive.
 */
import { useLayoutEffect, useMemo, useRef, useState } from 'react';
import { Animated, type NativeScrollEvent, type NativeSyntheticEvent, Platform, type ScrollView } from 'react-native';

import { useAutoplay } from '@/hooks/timing/useAutoplay';
import { useEffectEvent } from '@/platform/react/useEffectEvent';

/**
 * An endless pager that advances every `interval` ms unless it is being touched. Spread `scrollProps` on an
 * `Animated.ScrollView`. `opacity` follows the scroll offset, to fade per-page content out and in between pages.
 */
export function useCarousel(width: number, interval: number | undefined) {
  const scroller = useRef<ScrollView>(null);
  const [page, setPage] = useState(0);
  const { isReducedMotion, holdProps } = useAutoplay(page, interval, () => showPage(page + 1));

  function showPage(next: number) {
    // Going to the current page happens without animation, which is what realign needs.
    scroller.current?.scrollTo({ x: next * width, animated: next !== page && !isReducedMotion });
  }

  const realign = useEffectEvent(() => showPage(page));
  // Page 3 at a width of 400 is offset 1200, which at a width of 800 would lie halfway between two
  // pages. Scrolling again before paint keeps the page.
  useLayoutEffect(() => realign(), [width]);

  // Rebuilt with the width, as both the listener and the division use it. At width 400, offset 500
  // is 0.25 into a page and gives opacity 0.375. Between 0.4 and 0.6 it is 0, which hides the
  // change of texts when rounding switches the page at 0.5.
  const { onScroll, opacity } = useMemo(() => {
    const offset = new Animated.Value(0);
    return {
      onScroll: Animated.event([{ nativeEvent: { contentOffset: { x: offset } } }], {
        useNativeDriver: Platform.OS !== 'web',
        // The lower limit of 0 covers negative offsets, as when iOS bounces at the start.
        listener: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
          setPage(Math.max(0, Math.round(nativeEvent.contentOffset.x / width))),
      }),
      opacity: Animated.modulo(Animated.divide(offset, width), 1).interpolate({
        inputRange: [0, 0.4, 0.6, 1],
        outputRange: [1, 0, 0, 1],
      }),
    };
  }, [width]);

  const scrollProps = {
    ref: scroller,
    horizontal: true,
    pagingEnabled: true,
    showsHorizontalScrollIndicator: false,
    scrollEventThrottle: 1,
    onScroll,
    ...holdProps,
  };
  return { page, opacity, showPage, scrollProps };
}
