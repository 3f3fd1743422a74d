import { useEffect, useState } from 'react';

const PATIENCE = 3000;

/**
 * Whether the map and the search are to be drawn. Most newcomers get their district by their position and never see
 * them; one whose position is slow to come may help himself meanwhile.
 */
export function useIsNeeded(isOnHisOwn: boolean, hasPosition: boolean): boolean {
  const [isNeeded, setNeeded] = useState(false);
  if (isOnHisOwn && !isNeeded) {
    setNeeded(true);
  }
  useEffect(() => {
    if (!hasPosition) {
      const timer = setTimeout(() => setNeeded(true), PATIENCE);
      return () => clearTimeout(timer);
    }
  }, [hasPosition]);
  return isNeeded;
}
