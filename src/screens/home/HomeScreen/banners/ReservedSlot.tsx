import { createContext, type ReactNode, type RefObject, use, useEffect, useRef, useState } from 'react';
import { Animated, Easing, type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { useStore } from 'react-redux';

import { OffscreenContext, useIsVisible } from '@/hooks/lifecycle/useIsVisible';
import { useInterval } from '@/hooks/timing/useInterval';
import type { RequestStatus } from '@/models/RequestStatus';
import { useReducedMotion } from '@/platform/animation/useReducedMotion';
import { clipped } from '@/platform/styles/hiding';
import { type HomePlace, SaveBlockHeightAction } from '@/state/HomePlaces/actions';
import type { RootState } from '@/state/store';
import { Dimens } from '@/theme/scaling';

import { BannerHomePlace } from './BannerHomePlace';

interface ReservedSlotProps {
  name: HomePlace;
  /** The height to reserve on the first launch. */
  estimatedHeight?: number;
  /** The status of the block's first load. */
  status: RequestStatus;
  /** The block; falsy until it has loaded. */
  children: ReactNode;
}

/** True when the feed's rows rendered before the slots, which then animate open from zero. */
export const AnimateSlotsContext = createContext(false);

/** The placeholder collapses after this long; a block that loads later expands the slot again. */
const RESERVE_TIMEOUT_MS = 8000;
const RESIZE_ANIMATION = { duration: 250, easing: Easing.inOut(Easing.quad), useNativeDriver: false };

/**
 * Reserves space above the feed for a block that loads after the rows. It uses the block's last known height so that
 * the rows don't jump, and animates to the real height if that differs.
 */
export function ReservedSlot({ name, estimatedHeight = 0, status, children }: ReservedSlotProps) {
  const store = useStore<RootState>();
  const [expected] = useState(() => store.getState().HomePlaces[name] ?? estimatedHeight);
  const [measured, setMeasured] = useState(expected);
  const [hasTimedOut, setTimedOut] = useState(false);
  const isReserved = !children && status === 'REQUEST' && !hasTimedOut && expected > 0;
  useInterval(() => setTimedOut(true), isReserved ? RESERVE_TIMEOUT_MS : undefined);

  const blockHeight = children ? measured : 0;
  const height = useAnimatedHeight(isReserved ? expected : blockHeight);
  // The next launch reserves this height.
  useEffect(() => {
    if (status === 'SUCCESS') {
      store.dispatch(SaveBlockHeightAction({ name, height: blockHeight }));
    }
  }, [store, name, status, blockHeight]);

  const block = useRef<View>(null);
  const isOffscreen = useIsScrolledAway(block, !!children);

  // A block that hasn't rendered yet keeps its place.
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => layout.height && setMeasured(layout.height);

  return (
    <Animated.View style={[styles.slot, { height }]}>
      {isReserved && <BannerHomePlace style={{ height: expected }} />}
      {!!children && (
        <View ref={block} onLayout={measure} style={styles.block}>
          <OffscreenContext value={isOffscreen}>{children}</OffscreenContext>
        </View>
      )}
    </Animated.View>
  );
}

/** Whether the block is more than a screen above the visible part, so that its carousels can pause. */
function useIsScrolledAway(block: RefObject<View | null>, isShown: boolean): boolean {
  const [isScrolledAway, setScrolledAway] = useState(false);
  const isVisible = useIsVisible();
  // Polling once a second is cheaper than tracking every scroll frame.
  const check = () => block.current?.measureInWindow((_, top) => setScrolledAway(top < -Dimens.height));
  useInterval(check, isShown && isVisible ? 1000 : undefined);
  return isScrolledAway;
}

/** Follows a height with an animation, except for the first one. */
function useAnimatedHeight(toValue: number) {
  const first = use(AnimateSlotsContext) ? 0 : toValue;
  const [value] = useState(() => new Animated.Value(first));
  const target = useRef(first);
  const isReducedMotion = useReducedMotion();

  useEffect(() => {
    if (target.current !== toValue) {
      target.current = toValue;
      Animated.timing(value, { ...RESIZE_ANIMATION, toValue, ...(isReducedMotion && { duration: 0 }) }).start();
    }
  }, [value, toValue, isReducedMotion]);
  return value;
}

const styles = StyleSheet.create({
  // Full width, regardless of the list header's padding.
  slot: { ...clipped, alignSelf: 'center', width: Dimens.width },
  block: { left: 0, position: 'absolute', right: 0, top: 0 },
});
