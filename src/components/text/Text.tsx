import { type ComponentProps, useMemo } from 'react';
import { StyleSheet, Text as PlatformText } from 'react-native';

import { StaticText, type StaticTextProps } from '@/platform/styles/staticViews';
import { AppColors } from '@/theme/colors';
import { fontFamily, FSize } from '@/theme/sizes';

export type TextProps = ComponentProps<typeof PlatformText>;

/** Tall enough for Vietnamese accents; other font sizes use the platform default. */
const lineHeights: Record<number, number> = {
  10: 16,
  12: 18,
  14: 22,
  16: 24,
  18: 26,
  20: 28,
  22: 30,
  24: 32,
  32: 44,
  48: 66,
};

const lineHeightOf = (style: TextProps['style']) => lineHeights[StyleSheet.flatten(style)?.fontSize || FSize.S14];

/** The app's base text component. */
export function Text({ style, ...others }: TextProps) {
  const lineHeight = useMemo(() => lineHeightOf(style), [style]);
  return <PlatformText allowFontScaling={false} {...others} style={[styles.text, { lineHeight }, style]} />;
}

/** A single line of `Text` that is cheaper to mount, for the rows of long lists. */
export function RowText({ style, ...others }: StaticTextProps) {
  const lineHeight = lineHeightOf(style);
  return <StaticText allowFontScaling={false} {...others} style={[styles.text, { lineHeight }, style]} />;
}

const styles = StyleSheet.create({
  text: { color: AppColors.black, fontFamily, fontSize: FSize.S14, fontWeight: '500' },
});
