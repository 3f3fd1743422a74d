import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Animated, Platform, StyleSheet } from 'react-native';

import { useStartPost } from '@/components/posting/useStartPost';
import { useIsTouring } from '@/components/tour/TourGuide';
import { TourStep } from '@/components/tour/TourStep';
import { useDebouncedCallback } from '@/hooks/timing/useDebouncedCallback';
import { AppSpaces } from '@/theme/sizes';

import { MARGIN_BOTTOM_POST_BUTTON, type PostButtonHandle } from '../FeedTabContext';

import { PostButton } from './PostButton';

const INITIAL_DELAY_MS = 1000;
const FADE_MS = 300;

/** The post button, which fades out while the feed scrolls. */
export function FloatingPostButton({ ref }: { ref: Ref<PostButtonHandle> }) {
  const { startPost, draftSheet } = useStartPost();
  const isRequested = useVisibilityHandle(ref);
  // The tour may reach the button before it has faded in.
  const isShown = useIsTouring() || isRequested;
  const fadeStyle = useFadeStyle(isShown);

  return (
    <>
      <Animated.View style={[styles.floating, fadeStyle, !isShown && styles.untouchable]}>
        <TourStep
          order={4}
          text="Bấm để đăng bán các mặt hàng bạn không còn sử dụng."
          tooltipOffset={AppSpaces.S32}
          style={styles.shadow}
        >
          <PostButton onAllowed={startPost} />
        </TourStep>
      </Animated.View>
      {draftSheet}
    </>
  );
}

/** Exposes the show and hide methods on `ref`, and returns the requested visibility. */
function useVisibilityHandle(ref: Ref<PostButtonHandle>): boolean {
  const [isRequested, setRequested] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const change = (delay = 0, hide = false) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(setRequested, delay, !hide);
  };
  const animatedShow = useDebouncedCallback(change, 400);
  const animatedHide = useDebouncedCallback((delay?: number) => change(delay, true), 100);

  useImperativeHandle(ref, () => ({ animatedShow, animatedHide }), [animatedShow, animatedHide]);
  useEffect(() => {
    animatedShow(INITIAL_DELAY_MS);
    return () => clearTimeout(timer.current);
  }, [animatedShow]);
  return isRequested;
}

function useFadeStyle(isShown: boolean) {
  const [style] = useState(() => {
    const opacity = new Animated.Value(0);
    const translateY = opacity.interpolate({ inputRange: [0, 1], outputRange: [MARGIN_BOTTOM_POST_BUTTON, 0] });
    return { opacity, transform: [{ translateY }] };
  });

  useEffect(() => {
    const useNativeDriver = Platform.OS !== 'web';
    Animated.timing(style.opacity, { toValue: Number(isShown), duration: FADE_MS, useNativeDriver }).start();
  }, [style, isShown]);
  return style;
}

const styles = StyleSheet.create({
  floating: { alignSelf: 'center', bottom: MARGIN_BOTTOM_POST_BUTTON, position: 'absolute' },
  untouchable: { pointerEvents: 'none' },
  shadow: { borderRadius: AppSpaces.S24, boxShadow: '0 4px 12px rgba(0, 0, 0, 0.2)' },
});
