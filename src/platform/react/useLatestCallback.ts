import { useCallback, useInsertionEffect, useRef } from 'react';

/** Returns a stable function that calls the latest `fn`. */
export function useLatestCallback<Args extends unknown[], Result>(fn: (...args: Args) => Result) {
  const latest = useRef(fn);
  useInsertionEffect(() => {
    latest.current = fn;
  });
  return useCallback((...args: Args) => latest.current(...args), []);
}
