import { useCallback, useInsertionEffect, useRef } from 'react';

/** React 19.2's own keeps the function of the first render for good inside `memo`; a hook can't know where it is used. */
export function useEffectEvent<Args extends unknown[], Result>(fn: (...args: Args) => Result) {
  const latest = useRef(fn);
  useInsertionEffect(() => {
    latest.current = fn;
  });
  return useCallback((...args: Args) => latest.current(...args), []);
}
