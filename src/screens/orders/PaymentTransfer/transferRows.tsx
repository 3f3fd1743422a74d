/*
 * Draws one labelled value of the transfer details, on request as money or with a copy button, and
 * a highlighted variant of the same row.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Button, Row, Text } from '@/components/DesignKit';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { formatMoneyVND } from '@/utils/formatting';
import { copyText } from '@/utils/functional/copyText';

interface TransferInfoRowProps {
  title: string;
  /**
   * Undefined until it has loaded; the title is shown regardless.
   */
  value?: string | number;
  canCopy?: boolean;
  /**
   * Formats the value, so 1234567 reads "1,234,567đ", and shows it larger.
   */
  isMoney?: boolean;
  style?: StyleProp<ViewStyle>;
}

/**
 * The copy button takes the raw `value`, not the displayed text. Its label includes the title, so
 * that screen readers can tell several copy buttons apart.
 */
export function TransferInfoRow({ title, value, canCopy, isMoney, style }: TransferInfoRowProps) {
  return (
    <Row style={[styles.row, style]}>
      <View style={styles.texts}>
        <Text style={styles.title}>{title}</Text>
        <Text selectable style={isMoney ? styles.money : styles.value}>
          {isMoney && value !== undefined ? formatMoneyVND(value) : value}
        </Text>
      </View>
      {canCopy && (
        <Button
          accessibilityLabel={`Sao chép ${title.toLowerCase()}`}
          iconName="copy"
          type="clear"
          onPress={() => copyText(value, 'Đã sao chép')}
        />
      )}
    </Row>
  );
}

/**
 * `style` comes after the spread, so the box replaces a style given by the caller.
 */
export const TransferContentBox = (props: TransferInfoRowProps) => <TransferInfoRow {...props} style={styles.box} />;

/**
 * The minimum heights hold a line open for a value that hasn't arrived.
 */
const styles = StyleSheet.create({
  row: { alignItems: 'center', gap: AppSpaces.S12 },
  texts: { flex: 1, gap: AppSpaces.S4 },
  title: { color: AppColors.tertiary_grey, fontSize: FSize.S12 },
  value: { fontWeight: '600', minHeight: AppSpaces.S18 },
  money: { color: AppColors.primary_green, fontSize: FSize.S24, fontWeight: '700', minHeight: AppSpaces.S30 },
  box: {
    backgroundColor: AppColors.secondary_yellow,
    borderRadius: AppSpaces.S12,
    paddingLeft: AppSpaces.S16,
    paddingVertical: AppSpaces.S8,
  },
});
