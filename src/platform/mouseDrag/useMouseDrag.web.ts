import { useEffect } from 'react';

import { useEffectEvent } from '@/platform/react/useEffectEvent';

import type { UseMouseDrag } from './types';

/** A hand that clicks moves less than this. */
const SLOP = 5;
/** How long the glide after a pull takes at most, in ms. */
const GLIDE = 700;

export const useMouseDrag: UseMouseDrag = (scroller, drag) => {
  const onHold = useEffectEvent(() => drag?.onHold());
  const onLetGo = useEffectEvent((offset: number, pulled: number) => drag?.onLetGo(offset, pulled));

  useEffect(() => {
    const node: HTMLElement = scroller.current?.getScrollableNode();
    const listening = new AbortController();
    const options = { capture: true, signal: listening.signal };
    let start: { x: number; y: number; offset: number } | undefined;
    let isPulling = false;
    let gliding: ReturnType<typeof setTimeout> | undefined;

    const press = ({ button, clientX, clientY }: MouseEvent) => {
      if (button === 0) {
        start = { x: clientX, y: clientY, offset: node.scrollLeft };
        onHold();
      }
    };
    const move = (event: MouseEvent) => {
      if (!start) {
        return;
      }
      const pulled = start.x - event.clientX;
      isPulling ||= Math.abs(pulled) > Math.max(SLOP, Math.abs(start.y - event.clientY));
      if (isPulling) {
        clearTimeout(gliding);
        node.style.scrollSnapType = 'none';
        node.scrollLeft = start.offset + pulled;
      }
    };
    const release = ({ clientX }: MouseEvent) => {
      if (start) {
        onLetGo(node.scrollLeft, isPulling ? start.x - clientX : 0);
        start = undefined;
        clearTimeout(gliding);
        // Snapping again at once would jump to where the view is gliding.
        gliding = setTimeout(() => node.style.removeProperty('scroll-snap-type'), GLIDE);
        // The click that ends a pull comes before this.
        setTimeout(() => (isPulling = false));
      }
    };

    node.addEventListener('mousedown', press, options);
    node.addEventListener('dragstart', event => event.preventDefault(), options);
    node.addEventListener('click', event => isPulling && event.stopPropagation(), options);
    window.addEventListener('mousemove', move, options);
    window.addEventListener('mouseup', release, options);
    return () => {
      listening.abort();
      clearTimeout(gliding);
    };
  }, [scroller]);
};
