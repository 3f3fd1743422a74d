import { useCallback, useRef } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';

import { KEYBOARD_ANIMATION_MS } from '@/hooks/timing/useScrollToEnd';

/** Scrolls a form section to the top once the keyboard is up. Call `saveOffset` from the section's `onLayout`. */
export function useScrollToSection<Section extends string>() {
  const form = useRef<ScrollView>(null);
  const offsets = useRef<Partial<Record<Section, number>>>({});

  const saveOffset = useCallback((section: Section, { nativeEvent }: LayoutChangeEvent) => {
    offsets.current[section] = nativeEvent.layout.y;
  }, []);
  const scrollToSection = useCallback((section: Section) => {
    setTimeout(() => form.current?.scrollTo({ y: offsets.current[section], animated: true }), KEYBOARD_ANIMATION_MS);
  }, []);

  return { form, saveOffset, scrollToSection };
}
