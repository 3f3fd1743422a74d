import { useState } from 'react';
import type { TextInputProps } from 'react-native';

import { showToastEx } from '@/utils/showToastEx';

type LimitedProps = Pick<TextInputProps, 'value' | 'maxLength' | 'onChangeText' | 'onSelectionChange'>;

const isHighSurrogate = (text: string, index: number) => /[\uD800-\uDBFF]/.test(text.charAt(index));

/** Shortens what was inserted, so that the text behind it stays whole. */
function cutInsertion(before: string, after: string, maxLength: number): string {
  const shorter = Math.min(before.length, after.length);
  let unchanged = 0;
  while (unchanged < shorter && before.at(-1 - unchanged) === after.at(-1 - unchanged)) {
    unchanged++;
  }
  const end = maxLength - unchanged;
  return after.slice(0, isHighSurrogate(after, end - 1) ? end - 1 : end) + after.slice(after.length - unchanged);
}

/**
 * Tells the user when a pasted text didn't fit. The platform cuts it without an event, so the field takes one character
 * more than it may hold. A full one doesn't: undoing a typed letter would confuse the keyboard's suggestions.
 */
export function useLengthLimit({ value = '', maxLength, onChangeText, onSelectionChange }: LimitedProps): LimitedProps {
  const [hasSelection, setHasSelection] = useState(false);
  if (maxLength === undefined || value.length > maxLength) {
    return {};
  }
  return {
    // An emoji has two characters, so with less room the text could end up as it was.
    maxLength: hasSelection || value.length < maxLength - 1 ? maxLength + 1 : maxLength,
    onChangeText(text) {
      if (text.length > maxLength) {
        showToastEx(`Nội dung quá dài nên chỉ giữ lại ${maxLength} ký tự`, { duration: 'long' });
      }
      onChangeText?.(text.length > maxLength ? cutInsertion(value, text, maxLength) : text);
    },
    onSelectionChange(event) {
      const { start, end } = event.nativeEvent.selection;
      setHasSelection(end > start);
      onSelectionChange?.(event);
    },
  };
}
