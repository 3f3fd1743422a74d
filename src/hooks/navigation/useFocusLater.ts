import { useNavigation } from '@react-navigation/native';
import { type RefObject, useEffect, useRef } from 'react';
import type { TextInput } from 'react-native';

/** Focuses the field after a delay, unless the screen has lost focus. */
export function useFocusLater(field: RefObject<TextInput | null>) {
  const navigation = useNavigation();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  return (delay: number) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => navigation.isFocused() && field.current?.focus(), delay);
  };
}
