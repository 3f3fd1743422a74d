import { useEffect, useState } from 'react';

/** Follows `value`, but only once it has stayed unchanged for `delay` ms. */
export function useDebounce<Value>(value: Value, delay?: number): Value {
  const [settled, setSettled] = useState(value);

  useEffect(() => {
    const timer = setTimeout(() => setSettled(() => value), delay || 500);
    return () => clearTimeout(timer);
  }, [value, delay]);

  return settled;
}
