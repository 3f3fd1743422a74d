import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';

import { Text, type TextProps } from '@/components/text/Text';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

/** The part of a style whose names pass the test. */
export const pickStyle = (style: StyleProp<TextStyle>, isWanted: (name: string) => boolean): TextStyle =>
  Object.fromEntries(Object.entries(StyleSheet.flatten(style) ?? {}).filter(([name]) => isWanted(name)));

const isPlace = (name: string) =>
  /^(margin|flex|alignSelf|width|minWidth|maxWidth|position|top|right|bottom|left|zIndex|opacity|transform)/.test(name);

/** What places a whole field, and what dresses its box: the box is as high as asked, an error below it is extra. */
export const splitStyle = (style: StyleProp<TextStyle>) => ({
  place: pickStyle(style, isPlace),
  look: pickStyle(style, name => !isPlace(name)),
});

/** A browser moves the focus out of the field when something inside it is pressed; with these it stays. */
export const keepFocus = { onMouseDown: (event: { preventDefault: () => void }) => event.preventDefault() };

/** What a field tells a screen reader about its error; `id` is that of the `FieldError` under it. */
export const errorProps = (error: string | undefined, id: string) =>
  error ? { accessibilityHint: error, 'aria-invalid': true, 'aria-describedby': id } : undefined;

/** The error under a field, if there's one. */
export const FieldError = ({ style, ...others }: TextProps) =>
  others.children ? (
    <Text accessibilityRole="alert" accessibilityLiveRegion="polite" {...others} style={[styles.error, style]} />
  ) : null;

const styles = StyleSheet.create({
  error: { color: AppColors.error, fontSize: FSize.S10, marginLeft: AppSpaces.S16, marginTop: AppSpaces.S4 },
});
