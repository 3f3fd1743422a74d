import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';

import { Text, type TextProps } from '@/components/text/Text';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

/** Picks the style properties whose names match the predicate. */
export const pickStyle = (style: StyleProp<TextStyle>, predicate: (name: string) => boolean): TextStyle =>
  Object.fromEntries(Object.entries(StyleSheet.flatten(style) ?? {}).filter(([name]) => predicate(name)));

const isLayoutProperty = (name: string) =>
  /^(margin|flex|alignSelf|width|minWidth|maxWidth|position|top|right|bottom|left|zIndex|opacity|transform)/.test(name);

/** Splits a style between the field's wrapper and its input box, so that `height` excludes the error below the box. */
export const splitStyle = (style: StyleProp<TextStyle>) => ({
  outerStyle: pickStyle(style, isLayoutProperty),
  boxStyle: pickStyle(style, name => !isLayoutProperty(name)),
});

/** Spread on a button inside a field, so that pressing it doesn't blur the field in a browser. */
export const keepFocusProps = { onMouseDown: (event: { preventDefault: () => void }) => event.preventDefault() };

/** Accessibility props for a field's error; `id` is the `nativeID` of its `FieldError`. */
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
