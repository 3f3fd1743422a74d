/*
 * Draws a comment's time as a small button, relative at first. The choice is local to the row and
 * is lost when it unmounts.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { HitSlop } from '@/components/buttons/HitSlop';
import { TouchableDebounce } from '@/components/CommonComponents';
import { Text } from '@/components/DesignKit';
import { AppColors } from '@/theme/colors';
import { FSize } from '@/theme/sizes';
import { formatDate } from '@/utils/formatDate';
import { fromNow } from '@/utils/fromNow';

/** A press switches between the relative and the exact time. */
export function CommentTime({ time, disabled }: { time?: string; disabled?: boolean }) {
  const [isExact, setExact] = useState(false);
  const relative = time && fromNow(time);
  // Without a time, or when no relative form results, nothing is drawn. The hook must stay above
  // this return.
  if (!relative) {
    return null;
  }
  // For 2024-05-01T08:00:00 the exact form is "08:00 01/05/24".
  return (
    <TouchableDebounce noDebounce disabled={disabled} hitSlop={HitSlop} onPress={() => setExact(!isExact)}>
      <Text numberOfLines={1} style={styles.time}>
        {isExact ? formatDate(time, 'HH:mm DD/MM/YY') : relative}
      </Text>
    </TouchableDebounce>
  );
}

const styles = StyleSheet.create({ time: { color: AppColors.tertiary_grey, fontSize: FSize.S10 } });
