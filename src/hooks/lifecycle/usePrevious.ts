import { useEffect, useRef } from 'react';

/** The `value` of the previous render; nothing at the first one. */
export function usePrevious<Value>(value: Value): Value | undefined {
  const previous = useRef<Value>(undefined);

  useEffect(() => {
    previous.current = value;
  });

  // A state would need a render of its own, and then no longer tell of the previous one.
  // eslint-disable-next-line react-hooks/refs
  return previous.current;
}
