import { useEffect, useState } from 'react';

import { useIsVisible } from '@/hooks/lifecycle/useIsVisible';
import { useReducedMotion } from '@/platform/animation/useReducedMotion';
import { useEffectEvent } from '@/platform/react/useEffectEvent';

/**
 * Calls `advance` once a carousel has shown `page` for `intervalMs`. Pauses while the carousel is hidden or touched,
 * and under reduced motion. Spread `holdProps` on its scroll view.
 */
export function useAutoplay(page: number, intervalMs: number | undefined, advance: () => void) {
  const [isHeld, setHeld] = useState(false);
  const isReducedMotion = useReducedMotion();
  const isVisible = useIsVisible();

  const onTick = useEffectEvent(advance);
  const isPlaying = !!intervalMs && isVisible && !isHeld && !isReducedMotion;
  useEffect(() => {
    if (isPlaying) {
      const timer = setInterval(() => onTick(), intervalMs);
      return () => clearInterval(timer);
    }
  }, [isPlaying, intervalMs, page]);

  const hold = () => setHeld(true);
  const release = () => setHeld(false);
  const holdProps = {
    onTouchStart: hold,
    onTouchEnd: release,
    onTouchCancel: release,
    onScrollBeginDrag: hold,
    onScrollEndDrag: release,
  };
  return { isReducedMotion, hold, release, holdProps };
}
