import { type ComponentProps, useEffect, useState } from 'react';
import { Animated, LayoutAnimation, Platform } from 'react-native';

export interface FadeInViewProps extends ComponentProps<typeof Animated.View> {
  /** How long the content takes to appear, in ms; iOS has its own pace. */
  duration?: number;
}

/** Fades its content in once, and lets what moves when it changes glide to its new place. */
export function FadeInView({ duration, style, ...others }: FadeInViewProps) {
  const [opacity] = useState(() => new Animated.Value(0));

  useEffect(() => LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut));

  useEffect(() => {
    const pace = Platform.OS === 'ios' ? { delay: 1000, duration: 350 } : { delay: 500, duration: duration || 500 };
    const fading = Animated.timing(opacity, { ...pace, toValue: 1, useNativeDriver: Platform.OS !== 'web' });
    fading.start();
    return () => fading.stop();
    // eslint-disable-next-line react-hooks/exhaustive-deps -- a later `duration` must not start it again
  }, [opacity]);

  return <Animated.View {...others} style={[style, { opacity }]} />;
}
