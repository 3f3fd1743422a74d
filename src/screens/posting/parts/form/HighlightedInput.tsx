/*
 * Gives the value to the input twice: as a prop and as nested text with its hashtags coloured.
 */
import { Text } from 'react-native';

import { TextInput } from '@/components/CommonComponents';
import type { TextInputWrapFontProps } from '@/components/inputs/TextInputWrapFont';

import { highlightHashTags } from './highlightHashTags';

export const HighlightedInput = (props: TextInputWrapFontProps) => (
  <TextInput {...props}>
    <Text>{highlightHashTags(props.value)}</Text>
  </TextInput>
);
