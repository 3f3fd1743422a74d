import { useEffect, useState } from 'react';

import { useEffectEvent } from '@/platform/react/useEffectEvent';

/** The rows' clock callbacks, which the screen's one timer calls. */
export type AuctionTickRegistry = Set<() => void>;

/** A value that depends on the time. It is read again at each tick until it is final, and re-renders only on a change. */
export function useTickedValue<Value>(ticks: AuctionTickRegistry, read: () => Value, finalValue: Value): Value {
  const [value, setValue] = useState(read);
  const onTick = useEffectEvent(() => {
    const next = read();
    if (next !== value) {
      setValue(next);
    }
  });
  const isFinal = value === finalValue;

  useEffect(() => {
    if (!isFinal) {
      const callback = () => onTick();
      ticks.add(callback);
      return () => void ticks.delete(callback);
    }
  }, [ticks, isFinal]);

  return value;
}
