import type { TextStyle } from 'react-native';

export const growsWithText = { fieldSizing: 'content', lineHeight: 20 } as TextStyle;
