import type { TextProps } from './Text';

export type TextPress = Pick<TextProps, 'onPress' | 'onLongPress'>;

/** Returns the props that make a `Text`, or a nested span, pressable. */
export const useTextPress = (press: TextPress): TextPress => press;
