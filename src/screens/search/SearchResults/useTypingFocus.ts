import { useNavigation } from '@react-navigation/native';
import { type RefObject, useEffect, useState } from 'react';
import { Keyboard, Platform, type TextInput } from 'react-native';

import { useEffectEvent } from '@/platform/react/useEffectEvent';

const FOCUS_DELAY_MS = 350;

/** Focuses the field once a screen that `opensForTyping` is ready, but not before the delay has passed. */
export function useOpeningFocus(
  field: RefObject<TextInput | null>,
  { isReady, opensForTyping, onOpen }: { isReady: boolean; opensForTyping: boolean; onOpen: () => void },
): void {
  const navigation = useNavigation();
  const [isDue, setDue] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setDue(opensForTyping), FOCUS_DELAY_MS);
    return () => clearTimeout(timer);
  }, [opensForTyping]);

  const open = useEffectEvent(() => {
    if (navigation.isFocused()) {
      field.current?.focus();
    }
    onOpen();
  });
  useEffect(() => {
    if (isDue && isReady) {
      open();
    }
  }, [isDue, isReady]);
}

/** Android's back button closes the keyboard but leaves the field focused. */
export function useBlurWithKeyboard(field: RefObject<TextInput | null>, isTyping: boolean): void {
  useEffect(() => {
    if (isTyping && Platform.OS === 'android') {
      const subscription = Keyboard.addListener('keyboardDidHide', () => field.current?.blur());
      return () => subscription.remove();
    }
  }, [isTyping, field]);
}
