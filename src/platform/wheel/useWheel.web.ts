import { useEffect } from 'react';

import { useEffectEvent } from '@/platform/react/useEffectEvent';

export function useWheel(onZoom: (factor: number, x: number, y: number) => void): void {
  const turn = useEffectEvent((event: WheelEvent) => {
    event.preventDefault();
    onZoom(Math.exp(-event.deltaY / 300), event.clientX, event.clientY);
  });

  useEffect(() => {
    const onWheel = (event: WheelEvent) => turn(event);
    window.addEventListener('wheel', onWheel, { passive: false });
    return () => window.removeEventListener('wheel', onWheel);
  }, []);
}
