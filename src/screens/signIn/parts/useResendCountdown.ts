import { useState } from 'react';

import { useInterval } from '@/hooks/timing/useInterval';

const WAIT = 60;

/** How long somebody waits for another code: `secondsLeft` is there while it counts, from 59 to 1. */
export function useResendCountdown(timeSent = 0) {
  const [now, setNow] = useState(Date.now);
  // Above the whole wait until the first tick after a code was sent.
  const left = WAIT - Math.floor((now - timeSent) / 1000);
  const isOver = left < 0;
  useInterval(() => setNow(Date.now()), isOver ? null : 1000);

  return { isOver, secondsLeft: left > 0 && left < WAIT ? left : undefined };
}
