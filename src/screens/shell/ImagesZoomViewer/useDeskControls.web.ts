/*
 * Turns window keys, wheel turns and the back button into the caller's callbacks for as long as it
 * is mounted.
 */
import { useEffect, useEffectEvent } from 'react';

import { useBackButton } from '@/hooks/useBackButton';

import type { DeskControls } from './useDeskControls';

export function useDeskControls({ onStep, onZoom, onCancel }: DeskControls): void {
  useBackButton(onCancel);

  const press = useEffectEvent(({ key }: KeyboardEvent) => {
    if (key === 'ArrowRight') {
      onStep(1);
    } else if (key === 'ArrowLeft') {
      onStep(-1);
    }
  });
  const turn = useEffectEvent((event: WheelEvent) => {
    event.preventDefault();
    // The exponential makes turns multiply, so opposite turns cancel: a deltaY of -300 gives about
    // 2.72, and 300 gives about 0.37.
    onZoom(Math.exp(-event.deltaY / 300), event.clientX, event.clientY);
  });

  useEffect(() => {
    const onKeyDown = (event: KeyboardEvent) => press(event);
    const onWheel = (event: WheelEvent) => turn(event);
    window.addEventListener('keydown', onKeyDown);
    // Browsers treat wheel listeners on the window as passive by default, and preventDefault has
    // no effect in those.
    window.addEventListener('wheel', onWheel, { passive: false });
    return () => {
      window.removeEventListener('keydown', onKeyDown);
      window.removeEventListener('wheel', onWheel);
    };
  }, []);
}
