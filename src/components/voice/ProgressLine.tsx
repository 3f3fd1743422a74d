import { type ColorValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

interface ProgressLineProps {
  value: number;
  max: number;
  height: number;
  color: ColorValue;
  restColor: ColorValue;
  style?: StyleProp<ViewStyle>;
}

/** How far a sound has played or been recorded. */
export function ProgressLine({ value, max, height, color, restColor, style }: ProgressLineProps) {
  const share = max > 0 ? Math.min(1, value / max) : 0;
  return (
    <View style={[styles.line, { height, borderRadius: height / 2, backgroundColor: restColor }, style]}>
      <View style={{ width: `${share * 100}%`, backgroundColor: color }} />
    </View>
  );
}

const styles = StyleSheet.create({ line: { flexDirection: 'row', overflow: 'hidden' } });
