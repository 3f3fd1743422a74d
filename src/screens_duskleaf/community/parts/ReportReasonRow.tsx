/*
 * Draws one report reason as a row that acts as a radio button. The row takes the press and
 * carries the role and the checked state, while the mark inside just shows `isChosen`; which
 * reason is chosen is left to the parent.
 */
import { StyleSheet, View } from 'react-native';

import { TouchableDebounce } from '@/components/CommonComponents';
import { RadioButton, Text } from '@/components/DesignKit';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

interface ReportReasonRowProps {
  name: string;
  isChosen: boolean;
  onPress: () => void;
}

export function ReportReasonRow({ name, isChosen, onPress }: ReportReasonRowProps) {
  return (
    <TouchableDebounce
      noDebounce
      accessibilityRole="radio"
      aria-checked={isChosen}
      style={styles.row}
      onPress={onPress}
    >
      <Text numberOfLines={2} style={styles.name}>
        {name}
      </Text>
      {/* The row is the control. */}
      <View aria-hidden style={styles.mark}>
        <RadioButton accessibilityLabel={name} checked={isChosen} />
      </View>
    </TouchableDebounce>
  );
}

/**
 * With a fixed height the row can't grow, so the name is cut after two lines. `pointerEvents:
 * 'none'` lets a tap on the mark through to the row's `onPress`.
 */
const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    borderBottomColor: AppColors.tertiary_grey_3,
    borderBottomWidth: 1,
    flexDirection: 'row',
    gap: AppSpaces.S16,
    height: AppSpaces.S56,
  },
  name: { flex: 1 },
  mark: { pointerEvents: 'none' },
});
