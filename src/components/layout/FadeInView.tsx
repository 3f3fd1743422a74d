import { type ComponentProps, useEffect, useState } from 'react';
import { Animated, LayoutAnimation, Platform } from 'react-native';

export interface FadeInViewProps extends ComponentProps<typeof Animated.View> {
  /** Fade duration in ms; ignored on iOS. */
  duration?: number;
}

/** Fades its content in on mount, and animates later layout changes. */
export function FadeInView({ duration, style, ...others }: FadeInViewProps) {
  const [opacity] = useState(() => new Animated.Value(0));

  useEffect(() => LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut));

  useEffect(() => {
    const timing = Platform.OS === 'ios' ? { delay: 1000, duration: 350 } : { delay: 500, duration: duration || 500 };
    const animation = Animated.timing(opacity, { ...timing, toValue: 1, useNativeDriver: Platform.OS !== 'web' });
    animation.start();
    return () => animation.stop();
    // eslint-disable-next-line react-hooks/exhaustive-deps -- a later `duration` must not start it again
  }, [opacity]);

  return <Animated.View {...others} style={[style, { opacity }]} />;
}
