import { Pressable, StyleSheet } from 'react-native';

import { Text } from '@/components/DesignKit';
import { AppColors } from '@/theme/colors';
import { FSize } from '@/theme/sizes';
import { countToString } from '@/utils/functional/texts';

interface ProfileCounterProps {
  count: number | string;
  text: string;
  /** Percentages are never abbreviated. */
  percent?: boolean;
  onPress?: () => void;
}

export const ProfileCounter = ({ count, text, percent, onPress }: ProfileCounterProps) => (
  <Pressable accessibilityRole={onPress && 'button'} disabled={!onPress} onPress={onPress} style={styles.cell}>
    <Text numberOfLines={1} style={styles.count}>
      {percent ? count : countToString(count)}
    </Text>
    <Text numberOfLines={1} style={styles.text}>
      {text}
    </Text>
  </Pressable>
);

const styles = StyleSheet.create({
  cell: { alignItems: 'center', flexGrow: 1, flexShrink: 1 },
  count: { fontSize: FSize.S32 },
  text: { color: AppColors.tertiary_grey, fontSize: FSize.S12 },
});
