/*
 * Centres the error's own message, or a general Vietnamese one when it is empty, above a button
 * that calls `onRetry`. The view has `flex: 1`, so it fills and centres within the height its
 * parent gives it.
 */
import { StyleSheet, View } from 'react-native';

import { Button, Text } from '@/components/DesignKit';
import type { ApiError } from '@/models/ApiError';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

/** Stands in for a sheet's list that failed to load. */
export const SheetError = ({ error, onRetry }: { error: ApiError; onRetry: () => void }) => (
  <View style={styles.error}>
    <Text style={styles.text}>{error.message || 'Có lỗi xảy ra, vui lòng thử lại.'}</Text>
    <Button title="Tải lại" height="32" type="outline" onPress={onRetry} />
  </View>
);

const styles = StyleSheet.create({
  error: { alignItems: 'center', flex: 1, gap: AppSpaces.S12, justifyContent: 'center' },
  text: { color: AppColors.tertiary_grey, textAlign: 'center' },
});
