/*
 * Renders a congratulation with an accept and a later button. It holds no state and doesn't hide
 * itself: a press only calls its callback, so the parent decides whether the prompt stays.
 */
import { StyleSheet } from 'react-native';

import { FadeInView } from '@/components/CommonComponents';
import { Button, Row, Text } from '@/components/DesignKit';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

interface RateAppInLineProps {
  /**
   * In the list's test this opens the review screen, and the prompt is still there on return.
   */
  onPrimaryPress: () => void;
  /**
   * The prompt is expected to be gone after this.
   */
  onSecondaryPress: () => void;
}

/** Asks a seller who has just completed a sale to rate the app. */
export function RateAppInLine({ onPrimaryPress, onSecondaryPress }: RateAppInLineProps) {
  return (
    <FadeInView style={styles.prompt}>
      <Text style={styles.title}>Chúc mừng bạn đã mua bán thành công.</Text>
      <Text style={styles.text}>Morvani mong nhận được đánh giá 5* từ Bạn!</Text>
      <Row style={styles.buttons}>
        <Button title="Đồng ý" height="32" onPress={onPrimaryPress} />
        <Button title="Để sau" height="32" type="clear" onPress={onSecondaryPress} />
      </Row>
    </FadeInView>
  );
}

const styles = StyleSheet.create({
  prompt: { backgroundColor: AppColors.secondary_yellow, padding: AppSpaces.S16 },
  title: { fontWeight: '700' },
  text: { fontSize: FSize.S12 },
  buttons: { gap: AppSpaces.S8, marginTop: AppSpaces.S12 },
});
