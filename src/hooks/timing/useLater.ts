/*
 * One list of timers and a mounted flag, created once per component, back both the returned
 * function and the cleanup.
 */
import { useEffect, useState } from 'react';

/** Returns a stable `setTimeout` whose callbacks never run after unmount. */
export function useLater(): (callback: () => void, delayMs: number) => void {
  const [{ later, mount }] = useState(createTimers);
  useEffect(mount, [mount]);
  return later;
}

function createTimers() {
  const timers: ReturnType<typeof setTimeout>[] = [];
  let isMounted = true;
  return {
    later: (callback: () => void, delayMs: number) => void (isMounted && timers.push(setTimeout(callback, delayMs))),
    mount() {
      // Strict Mode runs the cleanup and then the effect again, which must reopen `later`.
      isMounted = true;
      return () => {
        isMounted = false;
        timers.splice(0).forEach(clearTimeout);
      };
    },
  };
}
