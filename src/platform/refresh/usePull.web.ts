import { useEffect, useRef, useState } from 'react';
import type { GestureResponderEvent, View } from 'react-native';

/** How far the indicator must travel to trigger a refresh; it moves half as far as the finger. */
export const REFRESH_THRESHOLD_PX = 56;
const MAX_PULL_PX = 96;
/** Movement below this still counts as a press. */
const PRESS_SLOP_PX = 8;

/** The browser's native image drag would cancel the touch. */
function preventImageDrag(event: DragEvent): void {
  event.preventDefault();
  event.stopPropagation();
}

/** Tracks a touch or mouse pull from the top of a list. The list must be the frame's first child. */
export function usePull(isEnabled: boolean, onPulled?: () => void) {
  const ref = useRef<View>(null);
  /** Where a touch began that may still become a pull. */
  const start = useRef<{ x: number; y: number }>(undefined);
  const hasPulled = useRef(false);
  const [pull, setPull] = useState(0);

  const getFrame = () => ref.current as unknown as HTMLElement;
  const isAtTop = () => getFrame().firstElementChild!.scrollTop <= 0;

  const getPullDistance = ({ nativeEvent }: GestureResponderEvent) =>
    start.current && isAtTop() ? Math.max(0, Math.min(MAX_PULL_PX, (nativeEvent.pageY - start.current.y) / 2)) : 0;

  useEffect(() => {
    const frame = getFrame();
    const controller = new AbortController();
    const options = { capture: true, signal: controller.signal };
    // Suppresses the click after a mouse pull that ends on the same card. Keyboard clicks (`detail` 0) pass.
    frame.addEventListener('click', event => hasPulled.current && event.detail > 0 && event.stopPropagation(), options);
    frame.addEventListener('dragstart', preventImageDrag, options);
    return () => controller.abort();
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
      const dx = Math.abs(nativeEvent.pageX - start.current.x);
      const dy = nativeEvent.pageY - start.current.y;
      if (Math.hypot(dx, dy) < PRESS_SLOP_PX) {
        return false;
      }
      // The initial direction decides: horizontal gestures are left to carousels and pagers.
      hasPulled.current = dy > dx;
      if (!hasPulled.current || !isEnabled) {
        start.current = undefined;
      }
      return hasPulled.current;
    },
    onResponderMove: (event: GestureResponderEvent) => setPull(getPullDistance(event)),
    onResponderTerminationRequest: () => false,
    onResponderTerminate: () => setPull(0),
    onResponderRelease: (event: GestureResponderEvent) => {
      setPull(0);
      if (isEnabled && getPullDistance(event) >= REFRESH_THRESHOLD_PX) {
        onPulled?.();
      }
    },
  };

  return { pull, frameProps };
}
