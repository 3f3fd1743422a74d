/*
 * Turns the wheel events that reach the window into zoom factors around the pointer, from mount to
 * unmount.
 */
import { useEffect } from 'react';

import { useEffectEvent } from '@/platform/react/useEffectEvent';

export function useWheel(onZoom: (factor: number, x: number, y: number) => void): void {
  const handleWheel = useEffectEvent((event: WheelEvent) => {
    event.preventDefault();
    // A `deltaY` of -300 gives about 2.72 and 300 gives about 0.37, so opposite turns cancel out.
    onZoom(Math.exp(-event.deltaY / 300), event.clientX, event.clientY);
  });

  useEffect(() => {
    const onWheel = (event: WheelEvent) => handleWheel(event);
    // A passive listener couldn't prevent the browser's own scrolling.
    window.addEventListener('wheel', onWheel, { passive: false });
    return () => window.removeEventListener('wheel', onWheel);
  }, []);
}
