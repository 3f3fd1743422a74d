import { useRef, useState } from 'react';

import { useMount } from '@/hooks/lifecycle/useMount';
import { useLocationAccessChanged } from '@/hooks/locale/useLocationAccessChanged';
import type { Point } from '@/platform/map/types';

import { detectLocation } from './detectLocation';

/** Where the phone is, taken when the screen has appeared and whenever the user comes back to the app. */
export function usePhonePosition() {
  // `lastKnown` stays when the position is lost, so that the map does.
  const [found, setFound] = useState<{ position?: Point; lastKnown?: Point }>({});
  const attempts = useRef(0);

  const take = () => {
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

  useMount(take);
  useLocationAccessChanged(take);

  return found;
}
