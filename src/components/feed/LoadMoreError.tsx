/*
 * Offers a way on after a page fails to load. With items already on screen it shows a short block
 * whose button asks for the next page; with none it fills in with the error view, whose button
 * reloads the list.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '@/components/buttons/Button';
import { ShowError } from '@/components/feedback/ShowError';
import { Text } from '@/components/text/Text';
import type { ApiError } from '@/models/ApiError';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

interface LoadMoreErrorProps {
  /**
   * Decides which of the two callbacks can be reached: true leads to onLoadMore, false to
   * onReload.
   */
  existItems: boolean;
  /** Chooses what an empty list says; without it, that the connection is lost. */
  error?: ApiError;
  onLoadMore: () => void;
  onReload: () => void;
}

/**
 * Kept outside the component so that the fallback is the same object on each render.
 */
const lostConnection = { name: 'InternetError', message: 'Lỗi internet, vui lòng kiểm tra kết nối', status: 601 };

/** Stands under a list whose page couldn't be loaded. */
export function LoadMoreError({ existItems, error, onLoadMore, onReload }: LoadMoreErrorProps) {
  if (!existItems) {
    // The arrow function keeps any argument of the press from reaching onReload, which takes none.
    return <ShowError error={error ?? lostConnection} buttonText="Tải lại" onPress={() => onReload()} />;
  }
  return (
    <View style={styles.block}>
      <Text style={styles.title}>LỖI HIỂN THỊ MẶT HÀNG</Text>
      <Button
        title="Tải tiếp"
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
