/*
 * Lays a panel over the lower part of the screen, with its children scrolling inside; a press on
 * the backdrop above it navigates back.
 */
import { useNavigation } from '@react-navigation/native';
import type { PropsWithChildren } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

import { takePress } from '../gestures/takePress';

/** The browser has no sheet presentation, so the screen draws the backdrop and the panel itself. */
export function FormSheet({ children }: PropsWithChildren) {
  const navigation = useNavigation();
  // `takePress` refuses a tap within 500 ms and 24 px of the last one it took from another
  // control, so a double tap doesn't open the sheet and close it again.
  return (
    <View style={styles.screen}>
      <Pressable
        accessibilityLabel="Đóng"
        accessibilityRole="button"
        style={styles.backdrop}
        onPress={event => takePress(event) && navigation.goBack()}
      />
      <View style={styles.panel}>
        <ScrollView contentContainerStyle={styles.content}>{children}</ScrollView>
      </View>
    </View>
  );
}

/**
 * The backdrop's `flex: 1` takes what the panel leaves: 200 px of an 800 px screen. Hiding the
 * overflow clips the scrolling content to the rounded corners.
 */
const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.black_04, flex: 1 },
  backdrop: { flex: 1 },
  panel: {
    backgroundColor: AppColors.white,
    borderTopLeftRadius: AppSpaces.S32,
    borderTopRightRadius: AppSpaces.S32,
    height: '75%',
    overflow: 'hidden',
  },
  content: { paddingBottom: AppSpaces.S16 },
});
