import { useState } from 'react';
import type { TextInputProps } from 'react-native';

import { showToastEx } from '@/utils/showToastEx';

type LimitedProps = Pick<
  TextInputProps,
  'value' | 'defaultValue' | 'children' | 'maxLength' | 'onChangeText' | 'onSelectionChange'
>;

/** The platform cuts a text before an emoji that doesn't fit, and none of the common ones is longer. */
const ROOM_FOR_EMOJI = 16;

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
 * Limits a field's text, and tells the user when a pasted one didn't fit. The platform cuts it without an event, so the
 * field takes more than it may hold. A full one doesn't: undoing a typed letter would confuse the keyboard's suggestions.
 */
export function useLengthLimit(props: LimitedProps): LimitedProps {
  const { value, defaultValue = '', children, maxLength, onChangeText, onSelectionChange } = props;
  const [storedLength, setStoredLength] = useState(0);
  const [hasSelection, setHasSelection] = useState(false);
  if (maxLength === undefined) {
    return {};
  }

  // A stored text can be longer than what may be typed. Android would cut it, and iOS would refuse every change, so the
  // field keeps that length until it is emptied.
  const text = value ?? defaultValue;
  const limit = Math.max(maxLength, text.length, text ? storedLength : 0);
  const newStoredLength = limit > maxLength ? limit : 0;
  if (newStoredLength !== storedLength) {
    setStoredLength(newStoredLength);
  }
  if (value === undefined) {
    return { maxLength: limit };
  }

  // An emoji has two characters, so with less room the text could end up as it was. A field whose text is its children
  // wouldn't be told then, and would go on showing what is too much.
  const canBeCut = value.length < limit - 1 || (hasSelection && !children);
  return {
    maxLength: canBeCut ? limit + ROOM_FOR_EMOJI : limit,
    onChangeText(typed) {
      if (typed.length > limit) {
        showToastEx(`Nội dung quá dài nên chỉ giữ lại ${limit} ký tự`, { duration: 'long' });
      }
      onChangeText?.(typed.length > limit ? cutInsertion(value, typed, limit) : typed);
    },
    onSelectionChange(event) {
      const { start, end } = event.nativeEvent.selection;
      setHasSelection(end > start);
      onSelectionChange?.(event);
    },
  };
}
