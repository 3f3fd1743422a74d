import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';

import { useLocationPermission } from '@/hooks/locale/useLocationPermission';
import type { Locale } from '@/models/Locale';
import { runAfterInteractions } from '@/platform/interactions/interactions';
import { useEffectEvent } from '@/platform/react/useEffectEvent';

import { tellNoPosition, tellUnavailable } from '../parts/alerts';
import { detectCurrentLocale } from '../parts/detectCurrentLocale';

/** Finds the district around the phone: on a press, and with `atOnce` as soon as the screen has opened. */
export function useLocating(atOnce: boolean, onDetected: (locale: Locale) => void) {
  const navigation = useNavigation();
  const { status, request, explain } = useLocationPermission();
  const [isLocating, setLocating] = useState(atOnce);
  const runs = useRef(0);

  /** What is still under way comes too late: the user has chosen something else. */
  const stop = () => {
    runs.current++;
    setLocating(false);
  };

  const locate = async () => {
    const run = ++runs.current;
    setLocating(true);
    const detection = (await request()) === 'granted' ? await detectCurrentLocale() : undefined;
    if (run !== runs.current) {
      return;
    }
    setLocating(false);
    if (detection?.locale) {
      onDetected(detection.locale);
    } else if (detection && navigation.isFocused()) {
      tellNoPosition();
    }
  };

  const begin = useEffectEvent(() => {
    if (atOnce && !runs.current) {
      void (status === 'blocked' ? stop() : locate());
    }
  });
  const isChecked = !!status;
  useEffect(() => (isChecked ? runAfterInteractions(() => begin()) : undefined), [isChecked]);

  const press = () => {
    if (status === 'blocked') {
      explain();
    } else if (status === 'unavailable') {
      tellUnavailable();
    } else {
      void locate();
    }
  };

  return { isLocating, press, stop };
}
