import { useState } from 'react';

import { useInterval } from '@/hooks/timing/useInterval';

const RESEND_WAIT_S = 60;

/** Countdown until a code can be resent. `secondsLeft` runs from 59 to 1 and is otherwise undefined. */
export function useResendCountdown(timeSent = 0) {
  const [now, setNow] = useState(Date.now);
  // `now` is stale until the first tick after a code was sent, so this can exceed the full wait.
  const left = RESEND_WAIT_S - Math.floor((now - timeSent) / 1000);
  const isOver = left < 0;
  useInterval(() => setNow(Date.now()), isOver ? null : 1000);

  return { isOver, secondsLeft: left > 0 && left < RESEND_WAIT_S ? left : undefined };
}
