import { useRef } from 'react';
import { Platform, type ScrollView } from 'react-native';

export const KEYBOARD_ANIMATION_MS = 350;

// On the web any scroll dismisses the keyboard, even the one that brings the focused field into view.
export const dismissOnDrag = Platform.OS === 'web' ? 'none' : 'on-drag';

/** Returns the ref of a form's scroll view and an `onFocus` handler that scrolls its buttons above the keyboard. */
export function useScrollToEnd() {
  const form = useRef<ScrollView>(null);
  const scrollToEnd = () => void setTimeout(() => form.current?.scrollToEnd({ animated: true }), KEYBOARD_ANIMATION_MS);
  return { form, scrollToEnd };
}
