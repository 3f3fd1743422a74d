/*
 * Shows a centred, bold heading of at most two lines that screen readers announce as a header; the
 * caller's style comes last and overrides the defaults.
 */
import { StyleSheet } from 'react-native';

import { AppColors } from '@/theme/colors';
import { FSize } from '@/theme/sizes';

import { Text, type TextProps } from './Text';

export function Title({ children, style }: Pick<TextProps, 'children' | 'style'>) {
  return (
    <Text accessibilityRole="header" numberOfLines={2} style={[styles.title, style]}>
      {children}
    </Text>
  );
}

const styles = StyleSheet.create({
  title: { color: AppColors.black, fontSize: FSize.S16, fontWeight: '700', textAlign: 'center' },
});
