import type { TextStyle } from 'react-native';

/** Lets a multiline field follow its text between `minHeight` and `maxHeight`, as it does by itself on a phone. */
export const growsWithText: TextStyle = {};
