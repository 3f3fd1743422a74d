/*
 * Provides the frame that the sections share: Samples is the scrolling page and Sample is a
 * captioned block within it.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Text } from '@/components/DesignKit';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

/**
 * With "handled", a tap on a button works while the keyboard is open; by default the first tap
 * would only close the keyboard.
 */
export function Samples({ children }: { children: ReactNode }) {
  return (
    <ScrollView contentContainerStyle={styles.samples} keyboardShouldPersistTaps="handled">
      {children}
    </ScrollView>
  );
}

/** One component in one state, with a caption. */
export function Sample({ name, children }: { name: string; children: ReactNode }) {
  return (
    <View style={styles.sample}>
      <Text style={styles.name}>{name}</Text>
      {children}
    </View>
  );
}

/**
 * Sections that stretch to the page edges use a negative margin of S16, so this padding and theirs
 * must change together.
 */
const styles = StyleSheet.create({
  samples: { gap: AppSpaces.S24, padding: AppSpaces.S16 },
  sample: { gap: AppSpaces.S8 },
  name: { color: AppColors.tertiary_grey, fontSize: FSize.S12 },
});
