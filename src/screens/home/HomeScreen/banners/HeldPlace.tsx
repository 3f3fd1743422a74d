import { createContext, type ReactNode, use, useEffect, useRef, useState } from 'react';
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

interface HeldPlaceProps {
  name: HomePlace;
  /** How much is kept free on the first start. */
  likelyHeight?: number;
  /** How the block's first load stands. */
  status: RequestStatus;
  /** The block, once there is one. */
  children: ReactNode;
}

/** True where the rows were on show before the places: these then open gently. */
export const IsLateContext = createContext(false);

/** How long a place waits for its block, in ms. One that comes later makes room for itself. */
const PATIENCE = 8000;
const GLIDE = { duration: 250, easing: Easing.inOut(Easing.quad), useNativeDriver: false };

/**
 * The place of a block that stands above the feed's rows and comes later than they do. It is as high as the block was
 * last time, so that the rows stay where they are; when that was wrong, they glide.
 */
export function HeldPlace({ name, likelyHeight = 0, status, children }: HeldPlaceProps) {
  const store = useStore<RootState>();
  const [expected] = useState(() => store.getState().HomePlaces[name] ?? likelyHeight);
  const [measured, setMeasured] = useState(expected);
  const [isPatient, setPatient] = useState(true);
  const isHeld = !children && status === 'REQUEST' && isPatient && expected > 0;
  useInterval(() => setPatient(false), isHeld ? PATIENCE : undefined);

  const blockHeight = children ? measured : 0;
  const height = useGliding(isHeld ? expected : blockHeight);
  useEffect(() => {
    if (status === 'SUCCESS') {
      store.dispatch(SaveBlockHeightAction({ name, height: blockHeight }));
    }
  }, [store, name, status, blockHeight]);

  const block = useRef<View>(null);
  const [isOutOfSight, setOutOfSight] = useState(false);
  const isSeen = useIsVisible();
  // A look each second costs less than following every frame of the feed's scrolling.
  const look = () => block.current?.measureInWindow((_, top) => setOutOfSight(top < -Dimens.height));
  useInterval(look, children && isSeen ? 1000 : undefined);

  // In the browser a covered screen has no size.
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => layout.height && setMeasured(layout.height);

  return (
    <Animated.View style={[styles.place, { height }]}>
      {isHeld && <BannerHomePlace style={{ height: expected }} />}
      {!!children && (
        <View ref={block} onLayout={measure} style={styles.block}>
          <OffscreenContext value={isOutOfSight}>{children}</OffscreenContext>
        </View>
      )}
    </Animated.View>
  );
}

function useGliding(toValue: number) {
  const first = use(IsLateContext) ? 0 : toValue;
  const [value] = useState(() => new Animated.Value(first));
  const target = useRef(first);
  const isReducedMotion = useReducedMotion();

  useEffect(() => {
    if (target.current !== toValue) {
      target.current = toValue;
      Animated.timing(value, { ...GLIDE, toValue, ...(isReducedMotion && { duration: 0 }) }).start();
    }
  }, [value, toValue, isReducedMotion]);
  return value;
}

const styles = StyleSheet.create({
  // From edge to edge, whatever margins the list's header has.
  place: { ...clipped, alignSelf: 'center', width: Dimens.width },
  block: { left: 0, position: 'absolute', right: 0, top: 0 },
});
