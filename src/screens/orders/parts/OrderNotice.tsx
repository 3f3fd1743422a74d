/*
 * Shows a short message beside an info icon in a rounded grey box. The text takes the width that
 * the icon leaves, so a long message wraps inside the box.
 */
import { StyleSheet } from 'react-native';

import { iconsPNG } from '@/assets/iconsPNG';
import { Icon, Row, Text } from '@/components/DesignKit';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

export const OrderNotice = ({ text }: { text: string }) => (
  <Row style={styles.notice}>
    <Icon icon={iconsPNG.ico_24_actions_info} />
    <Text style={styles.text}>{text}</Text>
  </Row>
);

const styles = StyleSheet.create({
  notice: {
    alignItems: 'center',
    backgroundColor: AppColors.tertiary_grey_3,
    borderRadius: AppSpaces.S12,
    gap: AppSpaces.S12,
    padding: AppSpaces.S12,
  },
  text: { flex: 1, fontSize: FSize.S12 },
});
