import { useIsFocused, useNavigation } from '@react-navigation/native';
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { CommonHeader } from '@/components/headers/CommonHeader';
import { AppColors } from '@/theme/colors';

/** Replaces a screen that can't be shown. Includes a back button because screens render their own headers. */
export function FallbackScreen({ children }: PropsWithChildren) {
  const navigation = useNavigation();
  const { top } = useSafeAreaInsets();
  // `canGoBack` refers to the top screen, and in a tab navigator going back would switch tabs.
  const canLeave = useIsFocused() && navigation.getState()?.type === 'stack' && navigation.canGoBack();
  return (
    <View style={styles.screen}>
      {canLeave && <CommonHeader styleContainer={{ marginTop: top }} />}
      <View style={styles.content}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.white },
  content: { flex: 1, justifyContent: 'center' },
});
