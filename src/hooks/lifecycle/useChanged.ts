import { useEffect, useRef } from 'react';

import { useEffectEvent } from '@/platform/react/useEffectEvent';

/** Calls `onChange` when the value differs from the previous render's, but not for the value at mount. */
export function useChanged<Value>(value: Value, onChange: (value: Value) => void): void {
  const previous = useRef(value);
  const notify = useEffectEvent(onChange);
  useEffect(() => {
    if (previous.current !== value) {
      previous.current = value;
      notify(value);
    }
  }, [value]);
}
