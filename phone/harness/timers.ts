/** Returns a function that stops all timers for good, as the end of an app's process does. */
export function trackTimers(): () => void {
  const started = new Set<NodeJS.Timeout | number>();
  let isStopped = false;
  const track =
    (start: typeof setTimeout | typeof setInterval) =>
    (callback: (...args: unknown[]) => void, delayMs?: number, ...args: unknown[]) => {
      const timer = start(callback, delayMs, ...args);
      started.add(timer);
      if (isStopped) {
        clearTimeout(timer);
      }
      return timer;
    };
  Object.assign(globalThis, { setTimeout: track(setTimeout), setInterval: track(setInterval) });
  return () => {
    isStopped = true;
    started.forEach(timer => clearTimeout(timer));
  };
}
