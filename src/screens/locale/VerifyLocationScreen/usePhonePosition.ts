import { useRef, useState } from 'react';

import { useMount } from '@/hooks/lifecycle/useMount';
import { useLocationAccessChanged } from '@/hooks/locale/useLocationAccessChanged';
import type { Point } from '@/platform/map/types';

import { detectLocation } from './detectLocation';

/** The device's position, read on mount and whenever location access may have changed. */
export function usePhonePosition() {
  // `lastKnown` survives a lost position, so that the map doesn't move.
  const [found, setFound] = useState<{ position?: Point; lastKnown?: Point }>({});
  const attempts = useRef(0);

  const readPosition = () => {
    const attempt = ++attempts.current;
    detectLocation(detection => {
      if (attempt !== attempts.current) {
        return;
      }
      const coords = detection.status === 'ok' ? detection.position.coords : undefined;
      const isKnown = coords?.latitude && coords.longitude;
      const position = isKnown ? { lat: coords.latitude, lng: coords.longitude } : undefined;
      setFound(({ lastKnown }) => ({ position, lastKnown: position ?? lastKnown }));
    });
  };

  useMount(readPosition);
  useLocationAccessChanged(readPosition);

  return found;
}
