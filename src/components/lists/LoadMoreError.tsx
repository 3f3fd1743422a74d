/*
 * Shows a centred message above a button that asks the caller to load again. It keeps no state, so
 * the caller must remove it once loading resumes.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '@/components/buttons/Button';
import { Text } from '@/components/text/Text';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

interface LoadMoreErrorProps {
  title?: string;
  buttonText?: string;
  /**
   * Receives no arguments: the button's handler is wrapped so that a press event cannot reach a
   * function with optional parameters, such as a retry.
   */
  onLoadMore: () => void;
}

/** The footer of a list whose next page failed. */
export function LoadMoreError({
  title = 'LỖI HIỂN THỊ MẶT HÀNG',
  buttonText = 'Tải tiếp',
  onLoadMore,
}: LoadMoreErrorProps) {
  return (
    <View style={styles.block}>
      <Text style={styles.title}>{title}</Text>
      <Button
        title={buttonText}
        height={AppSpaces.S40}
        buttonColor={AppColors.black}
        buttonStyle={styles.button}
        titleStyle={styles.buttonTitle}
        onPress={() => onLoadMore()}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: AppSpaces.S12, padding: AppSpaces.S24 },
  title: { fontWeight: '700', textAlign: 'center' },
  button: { minWidth: AppSpaces.S128 },
  buttonTitle: { color: AppColors.white },
});
