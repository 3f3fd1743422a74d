import { type PropsWithChildren } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

interface FoldingViewProps {
  /** From 0 (folded) to 1 (open). */
  openness: Animated.Value;
  isOpen: boolean;
  /** The content's height; 0 until it has been measured. */
  height: number;
  onMeasured: (height: number) => void;
}

/** Slides its content up under the header as it folds. The content keeps its natural height, so nothing in it moves. */
export function FoldingView({ openness, isOpen, height, onMeasured, children }: PropsWithChildren<FoldingViewProps>) {
  const folding = { height: openness.interpolate({ inputRange: [0, 1], outputRange: [0, height] }) };
  return (
    <Animated.View aria-hidden={!isOpen} style={[styles.clip, height > 0 && folding]}>
      <View
        collapsable={false}
        onLayout={({ nativeEvent }) => onMeasured(nativeEvent.layout.height)}
        style={styles.content}
      >
        {children}
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  clip: { justifyContent: 'flex-end', overflow: 'hidden' },
  content: { flexShrink: 0 },
});
