import { type KeyboardEvent, useRef } from 'react';
// @ts-expect-error It has no types.
import usePressEvents from 'react-native-web/dist/modules/usePressEvents';

import type { TextPress } from './useTextPress';

/** On the web, `Text` supports neither long presses nor keyboard activation. */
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
