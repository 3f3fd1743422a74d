import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, type ViewProps } from 'react-native';

import { Dimens } from '@/theme/scaling';

/** Lets its content pass over the parent from left to right, again and again, without work for the app's thread. */
export function Sweep({ children }: Pick<ViewProps, 'children'>) {
  const [translateX] = useState(() => new Animated.Value(-Dimens.width));

  useEffect(() => {
    const pace = { duration: 1500, easing: Easing.inOut(Easing.ease), useNativeDriver: true };
    const sweeping = Animated.loop(Animated.timing(translateX, { ...pace, toValue: Dimens.width }));
    sweeping.start();
    return () => sweeping.stop();
  }, [translateX]);

  return <Animated.View style={[styles.sweep, { transform: [{ translateX }] }]}>{children}</Animated.View>;
}

const styles = StyleSheet.create({ sweep: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
