/*
 * Slides an overlay across its parent with CSS keyframes. The percentages refer to the overlay's
 * own width, which is the parent's because it fills it.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';

export const Sweep = ({ children }: Pick<ViewProps, 'children'>) => <View style={styles.sweep}>{children}</View>;

const sweepAnimation: object = {
  animationDuration: '1500ms',
  animationIterationCount: 'infinite',
  animationKeyframes: { from: { transform: 'translateX(-100%)' }, to: { transform: 'translateX(100%)' } },
  animationTimingFunction: 'ease-in-out',
};

const styles = StyleSheet.create({ sweep: { ...StyleSheet.absoluteFill, ...sweepAnimation, pointerEvents: 'none' } });
