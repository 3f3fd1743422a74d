import { useCallback, useInsertionEffect, useRef } from 'react';

/** A function that never changes, and calls the one of the latest render. */
export function useLatestCallback<Args extends unknown[], Result>(fn: (...args: Args) => Result) {
  const latest = useRef(fn);
  useInsertionEffect(() => {
    latest.current = fn;
  });
  return useCallback((...args: Args) => latest.current(...args), []);
}
