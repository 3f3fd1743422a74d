import { type KeyboardEvent, useRef } from 'react';
// @ts-expect-error It has no types.
import usePressEvents from 'react-native-web/dist/modules/usePressEvents';

import type { TextPress } from './useTextPress';

/** The browser's texts know neither long presses nor the keyboard. */
export function useTextPress({ onPress, onLongPress }: TextPress): TextPress {
  const events = usePressEvents(useRef(null), { onPress, onLongPress });
  const onKeyDown = (event: KeyboardEvent) => {
    if (event.key === 'Enter' && !event.repeat) {
      event.preventDefault();
      event.stopPropagation();
      onPress?.(event as never);
    }
  };
  return { ...events, onPress, onKeyDown: onPress && onKeyDown };
}
