/*
 * Renders one line of a price breakdown: a name, an optional struck-through amount and an optional
 * amount to pay. Each amount has its own test, so a line may show both, one or neither.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { Row, Text } from '@/components/DesignKit';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { formatMoneyVND } from '@/utils/formatting';

export interface FeeLine {
  name?: string;
  /** Before the reduction. */
  amount?: number | null;
  /**
   * Undefined hides this amount, while null is shown as 0, so the two are not interchangeable.
   */
  actual?: number | null;
  /** The sum to pay. */
  highlight?: boolean;
}

/**
 * With `{ amount: 50000, actual: 0 }` the row strikes 50000 through and shows 0 beside it. A null
 * `amount` is hidden, but 0 is a number and is shown.
 */
export function AmountRow({ name, amount, actual, highlight, style }: FeeLine & { style?: StyleProp<ViewStyle> }) {
  return (
    <Row style={[styles.row, style]}>
      <Text style={[styles.name, highlight && styles.large]}>{name}</Text>
      {typeof amount === 'number' && (
        <Text accessibilityLabel={`Giá gốc ${formatMoneyVND(amount)}`} style={styles.struck}>
          {formatMoneyVND(amount)}
        </Text>
      )}
      {actual !== undefined && (
        <Text style={[styles.actual, highlight && [styles.large, styles.green]]}>{formatMoneyVND(actual ?? 0)}</Text>
      )}
    </Row>
  );
}

const styles = StyleSheet.create({
  row: { gap: AppSpaces.S8, minHeight: AppSpaces.S44 },
  name: { flex: 1, fontWeight: '500' },
  struck: { color: AppColors.tertiary_grey, textDecorationLine: 'line-through' },
  actual: { fontWeight: '700' },
  large: { fontSize: FSize.S16, fontWeight: '700' },
  green: { color: AppColors.primary_green },
});
