/*
 * Shows one keyword as an outlined chip with a button that removes it through the parent.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';

import { TouchableDebounce } from '@/components/CommonComponents';
import { Icon, Row, Text } from '@/components/DesignKit';
import { AppTheme } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

interface AlertKeywordChipProps {
  keyword: string;
  /**
   * Receives the keyword, so one function can serve a whole row of chips.
   */
  onRemove: (keyword: string) => void;
}

/**
 * Memoisation helps only while the parent passes the same onRemove; a new function on each render
 * would redraw the chip each time.
 */
export const AlertKeywordChip = memo(function AlertKeywordChip({ keyword, onRemove }: AlertKeywordChipProps) {
  return (
    <Row borderRadius="md" style={styles.chip}>
      <Text numberOfLines={1} style={styles.keyword}>
        {keyword}
      </Text>
      <TouchableDebounce
        accessibilityLabel={`Xoá từ khoá ${keyword}`}
        hitSlop={AppSpaces.S6}
        style={styles.remove}
        onPress={() => keyword && onRemove(keyword)}
      >
        <Icon icon="x" size="small" />
      </TouchableDebounce>
    </Row>
  );
});

/**
 * The chip can't outgrow its container, and the text shrinks first, which keeps the remove button
 * visible beside a long keyword.
 */
const styles = StyleSheet.create({
  chip: {
    borderColor: AppTheme.colors.black,
    borderWidth: 1,
    height: AppSpaces.S32,
    maxWidth: '100%',
    paddingLeft: AppSpaces.S12,
  },
  keyword: { flexShrink: 1, fontSize: FSize.S12, fontWeight: '600' },
  remove: { alignSelf: 'stretch', justifyContent: 'center', paddingHorizontal: AppSpaces.S8 },
});
