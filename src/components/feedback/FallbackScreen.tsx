import { useIsFocused, useNavigation } from '@react-navigation/native';
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { CommonHeader } from '@/components/headers/CommonHeader';
import { useLeave } from '@/hooks/navigation/useLeave';
import { AppColors } from '@/theme/colors';

/** Stands in for a screen that can't be shown. Screens draw their own headers, so it brings a back button. */
export function FallbackScreen({ children }: PropsWithChildren) {
  const navigation = useNavigation();
  const leave = useLeave();
  const { top } = useSafeAreaInsets();
  // `canGoBack` is about the top screen, and among tabs it would mean switching the tab.
  const canLeave = useIsFocused() && navigation.getState()?.type === 'stack' && navigation.canGoBack();
  return (
    <View style={styles.screen}>
      {canLeave && <CommonHeader onBack={leave} styleContainer={{ marginTop: top }} />}
      <View style={styles.content}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.white },
  content: { flex: 1, justifyContent: 'center' },
});
