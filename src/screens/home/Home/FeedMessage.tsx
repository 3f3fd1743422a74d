/*
 * Fills the feed's place with a spinner, an empty notice or an error, chosen from the props alone.
 * The empty notice and the errors share one layout and a reload button; the spinner has none.
 */
import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';

import type { ApiError } from '@/models/ApiError';
import { AppColors } from '@/theme/colors';
import { AppSpaces, fontFamily, FSize } from '@/theme/sizes';

interface FeedMessageProps {
  error?: ApiError;
  isEmpty?: boolean;
  onReload: () => void;
}

/** Stands in for the feed while there is none to show. */
export function FeedMessage({ error, isEmpty, onReload }: FeedMessageProps) {
  // With neither an error nor the empty flag, the feed is taken to be still loading.
  if (!error && !isEmpty) {
    return <ActivityIndicator style={styles.center} color={AppColors.black} accessibilityLabel="Đang tải" />;
  }
  // Only these two statuses count as a lost connection and add the hint to check the internet.
  const isOffline = error?.status === 600 || error?.status === 601;
  // The empty flag wins over an error. Otherwise status 601 gives "Mất kết nối!", while 500 gives
  // "Server xảy ra lỗi!" without the hint.
  const title = isEmpty ? 'Danh sách rỗng' : isOffline ? 'Mất kết nối!' : 'Server xảy ra lỗi!';
  return (
    <View style={styles.center}>
      <Text style={styles.title}>{title}</Text>
      {isOffline && <Text style={styles.text}>Vui lòng kiểm tra internet của bạn.</Text>}
      <Pressable role="button" style={styles.button} onPress={onReload}>
        <Text style={styles.label}>Tải lại</Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  center: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: AppSpaces.S32 },
  title: { color: AppColors.black, fontFamily, fontSize: FSize.S18, fontWeight: '700', lineHeight: 26 },
  text: { color: AppColors.tertiary_grey, fontFamily, fontSize: FSize.S14, lineHeight: 22, marginTop: AppSpaces.S4 },
  button: {
    backgroundColor: AppColors.primary_yellow,
    borderRadius: AppSpaces.S24,
    marginTop: AppSpaces.S20,
    paddingHorizontal: AppSpaces.S32,
    paddingVertical: AppSpaces.S12,
  },
  label: { color: AppColors.black, fontFamily, fontSize: FSize.S14, fontWeight: '600', lineHeight: 20 },
});
