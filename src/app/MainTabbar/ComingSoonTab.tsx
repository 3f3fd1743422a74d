/*
 * Renders a fixed header and an empty-list message in place of a tab's content, without props or
 * state of its own.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ImagesPNG } from '@/assets/ImagesPNG';
import { CommonHeader, EmptyList } from '@/components/CommonComponents';
import { AppColors } from '@/theme/colors';

/** Placeholder for the community tab, which isn't implemented yet. */
export function ComingSoonTab() {
  // Padding by the inset keeps the header below the status bar, while the white background still
  // reaches the top edge.
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.screen, { paddingTop: top }]}>
      <CommonHeader isNoLeft isShadow title="Cộng đồng" />
      <EmptyList
        title="Cộng đồng sắp có"
        message="Nơi bạn hỏi đáp, chia sẻ và làm quen với hàng xóm."
        emptyImage={ImagesPNG.empty_group}
      />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: AppColors.white } });
