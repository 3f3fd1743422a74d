import { useCallback, useRef } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';

import { KEYBOARD_SHOWN } from '../parts/SignInPage';

/** Brings parts of a form to its top, once the keyboard is up. `notePlace` is for a part's `onLayout`. */
export function useFieldsToTop<Part extends string>() {
  const form = useRef<ScrollView>(null);
  const places = useRef<Partial<Record<Part, number>>>({});

  const notePlace = useCallback((part: Part, { nativeEvent }: LayoutChangeEvent) => {
    places.current[part] = nativeEvent.layout.y;
  }, []);
  const showAtTop = useCallback((part: Part) => {
    setTimeout(() => form.current?.scrollTo({ y: places.current[part], animated: true }), KEYBOARD_SHOWN);
  }, []);

  return { form, notePlace, showAtTop };
}
