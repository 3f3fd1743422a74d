import type { TextProps } from './Text';

export type TextPress = Pick<TextProps, 'onPress' | 'onLongPress'>;

/** What makes a text, or a few words within one, answer presses. */
export const useTextPress = (press: TextPress): TextPress => press;
