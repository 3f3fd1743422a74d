/*
 * Draws a lock beside a fixed sentence which promises that the user's data stays confidential.
 */
import { StyleSheet } from 'react-native';

import { Icon, Row, Text } from '@/components/DesignKit';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

export const PrivacyNote = () => (
  <Row style={styles.note}>
    <Icon icon="lock" color={AppColors.tertiary_grey} />
    <Text style={styles.text}>Mọi thông tin của bạn sẽ được bảo mật tuyệt đối và không được chia sẻ với ai khác.</Text>
  </Row>
);

/**
 * Without flex the sentence would take its full width beside the icon; with it the text wraps in
 * the space that is left.
 */
const styles = StyleSheet.create({
  note: { alignItems: 'center', gap: AppSpaces.S12 },
  text: { color: AppColors.tertiary_grey, flex: 1, fontSize: FSize.S12, lineHeight: 18 },
});
