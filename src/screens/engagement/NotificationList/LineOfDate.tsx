import { StyleSheet } from 'react-native';

import { Text } from '@/components/DesignKit';
import { AppSpaces, FSize } from '@/theme/sizes';
import { calendarDay } from '@/utils/differenceTime';
import { formatDate } from '@/utils/formatDate';

interface LineOfDateProps {
  current: string;
  dateFormat?: string;
}

/** The day of the entries below it, which show only their clock time. */
export function LineOfDate({ current, dateFormat = 'DD/MM/YY' }: LineOfDateProps) {
  const texts = { TODAY: 'Hôm nay', YESTERDAY: 'Hôm qua', ANOTHER: formatDate(current, `[Ngày] ${dateFormat}`) };
  const text = texts[calendarDay(current)];
  return text ? (
    <Text accessibilityRole="header" style={styles.date}>
      {text}
    </Text>
  ) : null;
}

const styles = StyleSheet.create({
  date: { fontSize: FSize.S12, fontWeight: '700', marginLeft: AppSpaces.S16, marginVertical: AppSpaces.S16 },
});
