/*
 * Shows one number above its label, as a cell that shares a row with others.
 */
import { StyleSheet } from 'react-native';

import { TouchableDebounce } from '@/components/CommonComponents';
import { Text } from '@/components/DesignKit';
import { AppColors } from '@/theme/colors';
import { isNarrow } from '@/theme/scaling';
import { FSize } from '@/theme/sizes';
import { countToString } from '@/utils/functional/texts';

interface ProfileCounterProps {
  count: number | string;
  text: string;
  /** Percentages are never abbreviated. */
  percent?: boolean;
  onPress?: () => void;
}

/**
 * Without `onPress` the cell is disabled and only displays its number. With `percent` the value
 * skips `countToString` and appears as given.
 */
export const ProfileCounter = ({ count, text, percent, onPress }: ProfileCounterProps) => (
  <TouchableDebounce noDebounce activeOpacity={1} disabled={!onPress} onPress={onPress} style={styles.cell}>
    <Text numberOfLines={1} style={styles.count}>
      {percent ? count : countToString(count)}
    </Text>
    <Text numberOfLines={1} style={styles.text}>
      {text}
    </Text>
  </TouchableDebounce>
);

/**
 * Cells grow and shrink from the width of their content, so a longer label gets more room. Narrow
 * phones use a smaller label font.
 */
const styles = StyleSheet.create({
  cell: { alignItems: 'center', flexGrow: 1, flexShrink: 1 },
  count: { fontSize: FSize.S32 },
  text: { color: AppColors.tertiary_grey, fontSize: isNarrow ? FSize.S10 : FSize.S12 },
});
