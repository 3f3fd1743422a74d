import { useEffect, useRef } from 'react';

/** The `value` of the previous render; undefined on the first. */
export function usePrevious<Value>(value: Value): Value | undefined {
  const previous = useRef<Value>(undefined);

  useEffect(() => {
    previous.current = value;
  });

  // State would trigger an extra render, after which it would no longer hold the previous value.
  // eslint-disable-next-line react-hooks/refs
  return previous.current;
}
