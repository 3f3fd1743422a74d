import { useEffect, useState } from 'react';

import { useIsVisible } from '@/hooks/lifecycle/useIsVisible';
import { useReducedMotion } from '@/platform/animation/useReducedMotion';
import { useEffectEvent } from '@/platform/react/useEffectEvent';

/**
 * Calls `moveOn` when a carousel has shown `page` for `interval` ms, unless it is unseen or a finger holds it. Spread
 * `holdProps` over its scroll view.
 */
export function useAutoplay(page: number, interval: number | undefined, moveOn: () => void) {
  const [isHeld, setHeld] = useState(false);
  const isReducedMotion = useReducedMotion();
  const isSeen = useIsVisible();

  const onTime = useEffectEvent(moveOn);
  const isMoving = !!interval && isSeen && !isHeld && !isReducedMotion;
  useEffect(() => {
    if (isMoving) {
      const timer = setInterval(() => onTime(), interval);
      return () => clearInterval(timer);
    }
  }, [isMoving, interval, page]);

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
