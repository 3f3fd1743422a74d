import { useEffect, useRef, useState } from 'react';
import type { GestureResponderEvent, View } from 'react-native';

/** How far the indicator must have come for a refresh; it moves half as far as the finger. */
export const REFRESH_PULL = 56;
const LONGEST_PULL = 96;
/** A press may wander this far. */
const SLOP = 8;

/** The browser would carry a picture off, and even its attempt would end the touch. */
function keepPicture(event: DragEvent): void {
  event.preventDefault();
  event.stopPropagation();
}

/** Follows a finger or a mouse that draws a list down from its top. The list is the frame's first child. */
export function usePull(isEnabled: boolean, onPulled?: () => void) {
  const ref = useRef<View>(null);
  /** Where a touch began that may still become a pull. */
  const start = useRef<{ x: number; y: number }>(undefined);
  const hasPulled = useRef(false);
  const [pull, setPull] = useState(0);

  const getFrame = () => ref.current as unknown as HTMLElement;
  const isAtTop = () => getFrame().firstElementChild!.scrollTop <= 0;

  const pullOf = ({ nativeEvent }: GestureResponderEvent) =>
    start.current && isAtTop() ? Math.max(0, Math.min(LONGEST_PULL, (nativeEvent.pageY - start.current.y) / 2)) : 0;

  useEffect(() => {
    const frame = getFrame();
    const listening = new AbortController();
    const options = { capture: true, signal: listening.signal };
    // A mouse that comes up over the card on which it went down clicks it, however far it has moved. Keys click too.
    frame.addEventListener('click', event => hasPulled.current && event.detail > 0 && event.stopPropagation(), options);
    frame.addEventListener('dragstart', keepPicture, options);
    return () => listening.abort();
  }, []);

  const frameProps = {
    ref,
    onStartShouldSetResponderCapture: ({ nativeEvent }: GestureResponderEvent) => {
      hasPulled.current = false;
      start.current = isAtTop() ? { x: nativeEvent.pageX, y: nativeEvent.pageY } : undefined;
      return false;
    },
    onMoveShouldSetResponderCapture: ({ nativeEvent }: GestureResponderEvent) => {
      if (!start.current) {
        return false;
      }
      const aside = Math.abs(nativeEvent.pageX - start.current.x);
      const down = nativeEvent.pageY - start.current.y;
      if (Math.hypot(aside, down) < SLOP) {
        return false;
      }
      // The first way that it takes decides: sideways it stays with the strips and the pages.
      hasPulled.current = down > aside;
      if (!hasPulled.current || !isEnabled) {
        start.current = undefined;
      }
      return hasPulled.current;
    },
    onResponderMove: (event: GestureResponderEvent) => setPull(pullOf(event)),
    onResponderTerminationRequest: () => false,
    onResponderTerminate: () => setPull(0),
    onResponderRelease: (event: GestureResponderEvent) => {
      setPull(0);
      if (isEnabled && pullOf(event) >= REFRESH_PULL) {
        onPulled?.();
      }
    },
  };

  return { pull, frameProps };
}
