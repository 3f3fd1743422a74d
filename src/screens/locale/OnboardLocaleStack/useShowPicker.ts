import { useEffect, useState } from 'react';

const POSITION_WAIT_MS = 3000;

/**
 * Whether to render the map and the search. Most new users get their district from their position and never see them;
 * if the position is slow, they appear so that the user can pick manually.
 */
export function useShowPicker(mustPickManually: boolean, hasPosition: boolean): boolean {
  const [showPicker, setShowPicker] = useState(false);
  if (mustPickManually && !showPicker) {
    setShowPicker(true);
  }
  useEffect(() => {
    if (!hasPosition) {
      const timer = setTimeout(() => setShowPicker(true), POSITION_WAIT_MS);
      return () => clearTimeout(timer);
    }
  }, [hasPosition]);
  return showPicker;
}
