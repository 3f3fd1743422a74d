import { Text } from 'react-native';

import { TextInput } from '@/components/CommonComponents';
import type { TextInputWrapFontProps } from '@/components/inputs/TextInputWrapFont';

import { highlightHashTags } from './highlightHashTags';

/** A native field takes styled text as its children, and then no `value`. */
export function HighlightedInput({ value, ...others }: TextInputWrapFontProps) {
  return (
    <TextInput {...others}>
      <Text>{highlightHashTags(value)}</Text>
    </TextInput>
  );
}
