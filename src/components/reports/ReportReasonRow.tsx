/*
 * Draws one reason as a pressable radio row and keeps no state: the parent decides what is chosen.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { RowMark } from '@/components/choices/RowMark';
import { listRow } from '@/components/lists/listRow';
import { Text } from '@/components/text/Text';
import { AppSpaces } from '@/theme/sizes';

interface ReportReasonRowProps {
  name: string;
  /**
   * Only tells screen readers about the choice. What the user sees comes from `mark`, so the two
   * have to change together.
   */
  isChosen: boolean;
  mark: ReactNode;
  onPress: () => void;
}

export const ReportReasonRow = ({ name, isChosen, mark, onPress }: ReportReasonRowProps) => (
  <TouchableDebounce noDebounce accessibilityRole="radio" aria-checked={isChosen} style={styles.row} onPress={onPress}>
    <Text numberOfLines={2} style={styles.name}>
      {name}
    </Text>
    <RowMark>{mark}</RowMark>
  </TouchableDebounce>
);

/**
 * A minimum instead of a fixed height lets the row grow with a name of two lines.
 */
const styles = StyleSheet.create({
  row: {
    ...listRow,
    minHeight: AppSpaces.S56,
    paddingVertical: AppSpaces.S12,
  },
  name: { flex: 1 },
});
