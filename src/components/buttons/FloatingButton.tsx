import {
  type ReactNode,
  type Ref,
  type RefObject,
  useEffect,
  useImperativeHandle,
  useMemo,
  useRef,
  useState,
} from 'react';
import { Animated, Platform, type ScrollViewProps, StyleSheet } from 'react-native';

import { useDebouncedCallback } from '@/hooks/timing/useDebouncedCallback';

export interface FloatingButtonHandle {
  /** Fades the button in, or out with `hide`. Debounced by 400 ms. */
  animatedShow: (delayMs?: number, hide?: boolean) => void;
  animatedHide: (delayMs?: number) => void;
}

interface FloatingButtonProps {
  ref?: Ref<FloatingButtonHandle>;
  /** Its distance from the bottom of its parent. */
  bottom: number;
  /** How far it sinks while it fades out. */
  sinksBy: number;
  /** Shows it whatever the handle says. */
  isPinned?: boolean;
  children: ReactNode;
}

const FIRST_DELAY_MS = 1000;
const SHOW_DEBOUNCE_MS = 400;
const HIDE_DEBOUNCE_MS = 100;
const FADE_MS = 300;
const DRAG_END_DELAY_MS = 500;

/** Places a button over a list. It fades in after a moment, and the list hides it while it scrolls. */
export function FloatingButton({ ref, bottom, sinksBy, isPinned = false, children }: FloatingButtonProps) {
  const isRequested = useVisibilityHandle(ref);
  const isShown = isPinned || isRequested;
  const [opacity] = useState(() => new Animated.Value(0));
  const translateY = opacity.interpolate({ inputRange: [0, 1], outputRange: [sinksBy, 0] });

  useEffect(() => {
    const useNativeDriver = Platform.OS !== 'web';
    Animated.timing(opacity, { toValue: Number(isShown), duration: FADE_MS, useNativeDriver }).start();
  }, [opacity, isShown]);

  return (
    <Animated.View
      style={[styles.floating, { bottom, opacity, transform: [{ translateY }] }, !isShown && styles.untouchable]}
    >
      {children}
    </Animated.View>
  );
}

/** Exposes the show and hide methods on `ref`, and returns the requested visibility. */
function useVisibilityHandle(ref?: Ref<FloatingButtonHandle>): boolean {
  const [isRequested, setRequested] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const change = (delayMs = 0, hide = false) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(setRequested, delayMs, !hide);
  };
  const animatedShow = useDebouncedCallback(change, SHOW_DEBOUNCE_MS);
  const animatedHide = useDebouncedCallback((delayMs?: number) => change(delayMs, true), HIDE_DEBOUNCE_MS);

  useImperativeHandle(ref, () => ({ animatedShow, animatedHide }), [animatedShow, animatedHide]);
  useEffect(() => {
    animatedShow(FIRST_DELAY_MS);
    return () => clearTimeout(timer.current);
  }, [animatedShow]);
  return isRequested;
}

/** Props for the list under the button. */
export const hideWhileScrolling = (button: RefObject<FloatingButtonHandle | null>): ScrollViewProps => ({
  onScrollBeginDrag: () => button.current?.animatedHide(),
  onMomentumScrollEnd: () => button.current?.animatedShow(),
  // Android fires onMomentumScrollEnd after every drag, iOS only after a fling.
  ...(Platform.OS === 'ios' && {
    onScrollEndDrag: () => button.current?.animatedShow(DRAG_END_DELAY_MS),
    onMomentumScrollBegin: () => button.current?.animatedShow(0, true),
  }),
});

/** The same for a component that holds the button's ref itself. */
export const useHideWhileScrolling = (button: RefObject<FloatingButtonHandle | null>) =>
  useMemo(() => hideWhileScrolling(button), [button]);

const styles = StyleSheet.create({
  floating: { alignSelf: 'center', position: 'absolute' },
  untouchable: { pointerEvents: 'none' },
});
