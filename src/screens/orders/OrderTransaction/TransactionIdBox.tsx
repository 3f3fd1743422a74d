/*
 * Shows the transaction id in a box with a button that copies it. The id is undefined until the
 * order has loaded, and the box is drawn meanwhile with nothing in its place.
 */
import { StyleSheet, View } from 'react-native';

import { Button, Row, Text } from '@/components/DesignKit';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { copyText } from '@/utils/functional/copyText';

export function TransactionIdBox({ id }: { id?: number }) {
  return (
    <Row style={styles.box}>
      <View style={styles.texts}>
        <Text style={styles.caption}>Mã giao dịch</Text>
        <Text style={styles.id}>{id}</Text>
      </View>
      <Button
        accessibilityLabel="Sao chép mã giao dịch"
        iconName="copy"
        type="clear"
        onPress={() => copyText(id, 'Đã copy!')}
      />
    </Row>
  );
}

/**
 * The id's minHeight reserves its line while there is no id, which limits how far the layout
 * shifts once the order arrives.
 */
const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    backgroundColor: AppColors.tertiary_grey_3,
    borderRadius: AppSpaces.S12,
    padding: AppSpaces.S8,
    paddingLeft: AppSpaces.S16,
  },
  texts: { flex: 1 },
  caption: { color: AppColors.tertiary_grey, fontSize: FSize.S12 },
  id: { fontSize: FSize.S20, fontWeight: '700', minHeight: AppSpaces.S26 },
});
