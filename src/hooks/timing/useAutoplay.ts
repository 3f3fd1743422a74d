import { useEffect, useState } from 'react';

import { useIsSeen } from '@/hooks/lifecycle/useIsSeen';
import { useReducedMotion } from '@/platform/animation/useReducedMotion';
import { useEffectEvent } from '@/platform/react/useEffectEvent';

/**
 * Calls `moveOn` when a carousel has shown `page` for `interval` ms, unless it is unseen or a finger holds it. Spread
 * `holdProps` over its scroll view.
 */
export function useAutoplay(page: number, interval: number | undefined, moveOn: () => void) {
  const [isHeld, setHeld] = useState(false);
  const hasLessMotion = useReducedMotion();
  const isSeen = useIsSeen();

  const onTime = useEffectEvent(moveOn);
  const isMoving = !!interval && isSeen && !isHeld && !hasLessMotion;
  useEffect(() => {
    if (isMoving) {
      const timer = setInterval(() => onTime(), interval);
      return () => clearInterval(timer);
    }
  }, [isMoving, interval, page]);

  const hold = () => setHeld(true);
  const letGo = () => setHeld(false);
  const holdProps = {
    onTouchStart: hold,
    onTouchEnd: letGo,
    onTouchCancel: letGo,
    onScrollBeginDrag: hold,
    onScrollEndDrag: letGo,
  };
  return { hasLessMotion, hold, letGo, holdProps };
}
