/*
 * Scrolls an element with the mouse by following press, move and release. A press records the
 * pointer and the scroll offset, movement past a threshold sets the offset from that record, and
 * the release reports the result. Scroll snapping is off from the first drag movement until the
 * settling time has passed.
 */
import { useEffect } from 'react';

import { useEffectEvent } from '@/platform/react/useEffectEvent';

import type { UseMouseDrag } from './types';

/** Movement below this counts as a click. */
const CLICK_SLOP_PX = 5;
/** The longest that the scroll animation after a drag takes. */
const SETTLE_MS = 700;

export const useMouseDrag: UseMouseDrag = (scroller, drag) => {
  const vertical = drag?.vertical;
  const onHold = useEffectEvent(() => drag?.onHold?.());
  const onRelease = useEffectEvent((offset: number, dragged: number) => drag?.onRelease(offset, dragged));

  useEffect(() => {
    const node: HTMLElement = scroller.current?.getScrollableNode();
    const controller = new AbortController();
    // Capture lets these listeners run before those of the content, and the signal removes them
    // all at once.
    const options = { capture: true, signal: controller.signal };
    const [along, across, scrollOffset] = vertical
      ? (['clientY', 'clientX', 'scrollTop'] as const)
      : (['clientX', 'clientY', 'scrollLeft'] as const);
    let start: { clientX: number; clientY: number; offset: number } | undefined;
    let isDragging = false;
    let snapTimer: ReturnType<typeof setTimeout> | undefined;

    const press = ({ button, clientX, clientY }: MouseEvent) => {
      if (button === 0) {
        start = { clientX, clientY, offset: node[scrollOffset] };
        onHold();
      }
    };
    const move = (event: MouseEvent) => {
      if (!start) {
        return;
      }
      const dragged = start[along] - event[along];
      // The distance must exceed both 5 px and the movement across: 12 along with 20 across is not
      // a drag, 12 with 3 is. Once true, it stays true until after the release.
      isDragging ||= Math.abs(dragged) > Math.max(CLICK_SLOP_PX, Math.abs(start[across] - event[across]));
      if (isDragging) {
        clearTimeout(snapTimer);
        node.style.scrollSnapType = 'none';
        // Counted from the press, not from the last event: pressed at 300 with offset 100, a
        // pointer at 260 gives 140.
        node[scrollOffset] = start.offset + dragged;
      }
    };
    const release = (event: MouseEvent) => {
      if (start) {
        onRelease(node[scrollOffset], isDragging ? start[along] - event[along] : 0);
        start = undefined;
        clearTimeout(snapTimer);
        // Re-enabling snapping immediately would skip the scroll animation.
        snapTimer = setTimeout(() => node.style.removeProperty('scroll-snap-type'), SETTLE_MS);
        // Deferred so that the click that ends a drag is still suppressed.
        setTimeout(() => (isDragging = false));
      }
    };

    node.addEventListener('mousedown', press, options);
    // A native drag of an image or link would interrupt the mousemove events.
    node.addEventListener('dragstart', event => event.preventDefault(), options);
    node.addEventListener('click', event => isDragging && event.stopPropagation(), options);
    // On the window, so that a drag continues outside the element.
    window.addEventListener('mousemove', move, options);
    window.addEventListener('mouseup', release, options);
    return () => {
      controller.abort();
      clearTimeout(snapTimer);
    };
  }, [scroller, vertical]);
};
