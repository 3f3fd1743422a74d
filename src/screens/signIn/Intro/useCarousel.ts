import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { Animated, type NativeScrollEvent, type NativeSyntheticEvent, Platform, type ScrollView } from 'react-native';

import { useReducedMotion } from '@/platform/animation/useReducedMotion';

/**
 * A row of pages without an end, each `width` wide, that moves on by itself every `interval` ms unless a finger holds
 * it. Spread `scrollProps` over an `Animated.ScrollView`. What belongs to a single page fades with `opacity` on the way
 * to the next one, as far as the finger has gone.
 */
export function useCarousel(width: number, interval: number | undefined) {
  const scroller = useRef<ScrollView>(null);
  const [page, setPage] = useState(0);
  const [isHeld, setHeld] = useState(false);
  const hasLessMotion = useReducedMotion();
  const isFocused = useIsFocused();

  const showPage = (next: number) =>
    scroller.current?.scrollTo({ x: next * width, animated: next !== page && !hasLessMotion });

  const stay = useEffectEvent(() => showPage(page));
  useLayoutEffect(() => stay(), [width]);

  const moveOn = useEffectEvent(() => showPage(page + 1));
  const isMoving = !!interval && isFocused && !isHeld && !hasLessMotion;
  useEffect(() => {
    if (isMoving) {
      const timer = setInterval(() => moveOn(), interval);
      return () => clearInterval(timer);
    }
  }, [isMoving, interval, page]);

  const { onScroll, opacity } = useMemo(() => {
    const offset = new Animated.Value(0);
    return {
      onScroll: Animated.event([{ nativeEvent: { contentOffset: { x: offset } } }], {
        useNativeDriver: Platform.OS !== 'web',
        listener: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
          setPage(Math.max(0, Math.round(nativeEvent.contentOffset.x / width))),
      }),
      opacity: Animated.modulo(Animated.divide(offset, width), 1).interpolate({
        inputRange: [0, 0.4, 0.6, 1],
        outputRange: [1, 0, 0, 1],
      }),
    };
  }, [width]);

  const hold = () => setHeld(true);
  const letGo = () => setHeld(false);

  const scrollProps = {
    ref: scroller,
    horizontal: true,
    pagingEnabled: true,
    showsHorizontalScrollIndicator: false,
    scrollEventThrottle: 1,
    onScroll,
    onTouchStart: hold,
    onTouchEnd: letGo,
    onTouchCancel: letGo,
    onScrollBeginDrag: hold,
    onScrollEndDrag: letGo,
  };
  return { page, opacity, showPage, scrollProps };
}
