/*
 * Draws one line with the name of the person being answered and a button that ends the answer
 * through onCancel. The name is React Native's own Text, imported as Span and nested in the design
 * kit's Text, so label and name flow together and are cut as one.
 */
import { StyleSheet, Text as Span, View } from 'react-native';

import { HitSlop } from '@/components/buttons/HitSlop';
import { TouchableDebounce } from '@/components/CommonComponents';
import { Row, Text } from '@/components/DesignKit';
import { keepFocusProps } from '@/components/inputs/fieldParts';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

/** Names the comment that is being answered. */
export const ReplyToBar = ({ name = '', onCancel }: { name?: string; onCancel: () => void }) => (
  <Row style={styles.bar}>
    <Text numberOfLines={1} style={styles.label}>
      Đáp lại <Span style={styles.name}>{name}</Span>
    </Text>
    <View style={styles.dot} />
    <TouchableDebounce hitSlop={HitSlop} onPress={onCancel} {...keepFocusProps}>
      <Text style={styles.cancel}>Bỏ đáp</Text>
    </TouchableDebounce>
  </Row>
);

/**
 * The label may shrink, so a long name is cut short and the dot and the cancel button keep their
 * room.
 */
const styles = StyleSheet.create({
  bar: { gap: AppSpaces.S8 },
  label: { color: AppColors.tertiary_grey, flexShrink: 1, fontSize: FSize.S12 },
  name: { color: AppColors.black, fontWeight: '700' },
  dot: {
    backgroundColor: AppColors.tertiary_grey_2,
    borderRadius: AppSpaces.S2,
    height: AppSpaces.S4,
    width: AppSpaces.S4,
  },
  cancel: { color: AppColors.error, fontSize: FSize.S12 },
});
