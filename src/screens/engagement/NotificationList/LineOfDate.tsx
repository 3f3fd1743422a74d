import dayjs from 'dayjs';
import { StyleSheet } from 'react-native';

import { Text } from '@/components/DesignKit';
import { AppSpaces, FSize } from '@/theme/sizes';
import { calendarDay } from '@/utils/differenceTime';

interface LineOfDateProps {
  current: string;
  dateFormat?: string;
}

/** The day of the entries below it, which show only their clock time. */
export function LineOfDate({ current, dateFormat = 'DD/MM/YY' }: LineOfDateProps) {
  const text = { TODAY: 'Hôm nay', YESTERDAY: 'Hôm qua', ANOTHER: `Ngày ${dayjs(current).format(dateFormat)}` };
  return (
    <Text accessibilityRole="header" style={styles.date}>
      {text[calendarDay(current)]}
    </Text>
  );
}

const styles = StyleSheet.create({
  date: { fontSize: FSize.S12, fontWeight: '700', marginLeft: AppSpaces.S16, marginVertical: AppSpaces.S16 },
});
