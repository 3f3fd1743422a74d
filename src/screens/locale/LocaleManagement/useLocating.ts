import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';

import { useLocationPermission } from '@/hooks/locale/useLocationPermission';
import type { Locale } from '@/models/Locale';
import { runAfterInteractions } from '@/platform/interactions/interactions';
import { useEffectEvent } from '@/platform/react/useEffectEvent';

import { alertNoPosition, alertUnavailable } from '../parts/alerts';
import { detectCurrentLocale } from '../parts/detectCurrentLocale';

/** Detects the current district on a press, and also on mount with `onMount`. */
export function useLocating(onMount: boolean, onDetected: (locale: Locale) => void) {
  const navigation = useNavigation();
  const { status, request, explain } = useLocationPermission();
  const [isLocating, setLocating] = useState(onMount);
  const runs = useRef(0);

  /** Discards the running detection, because the user has chosen something else. */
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
      alertNoPosition(detection.error);
    }
  };

  const begin = useEffectEvent(() => {
    if (onMount && !runs.current) {
      void (status === 'blocked' ? stop() : locate());
    }
  });
  const isChecked = !!status;
  useEffect(() => (isChecked ? runAfterInteractions(() => begin()) : undefined), [isChecked]);

  const press = () => {
    if (status === 'blocked') {
      explain();
    } else if (status === 'unavailable') {
      alertUnavailable();
    } else {
      void locate();
    }
  };

  return { isLocating, press, stop };
}
