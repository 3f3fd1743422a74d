import { useState } from 'react';

/**
 * The length up to which a field may grow. A stored text can be longer than what may be typed; Android would cut it, and
 * iOS would refuse every change. The field then keeps that length until it is emptied.
 */
export function useMaxLength(maxLength: number | undefined, text = ''): number | undefined {
  const [storedLength, setStoredLength] = useState(0);
  const longest = text ? Math.max(storedLength, text.length) : 0;
  const needed = maxLength && longest > maxLength ? longest : 0;
  if (needed !== storedLength) {
    setStoredLength(needed);
  }
  return maxLength && Math.max(maxLength, needed);
}
