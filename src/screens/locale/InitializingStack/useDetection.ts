import { useEffect, useRef, useState } from 'react';
import { useStore } from 'react-redux';

import { useAppStateChanged } from '@/hooks/lifecycle/useAppStateChanged';
import { readLocationAccess, requestLocationAccess } from '@/hooks/locale/useLocationPermission';
import { useSubmit } from '@/hooks/requests/useSubmit';
import { isSessionExpired } from '@/models/ApiError';
import type { Locale } from '@/models/Locale';
import { onAccessChange } from '@/platform/permissions/accessChanges';
import { openSettings } from '@/platform/permissions/permissions';
import type { PermissionResult } from '@/platform/permissions/types';
import { useEffectEvent } from '@/platform/react/useEffectEvent';
import { usingLocaleModeSelector } from '@/state/selectors';
import type { RootState } from '@/state/store';
import { InfoAlert } from '@/utils/functional/alerts';

import { tellNoPosition } from '../parts/alerts';
import { detectCurrentLocale } from '../parts/detectCurrentLocale';

interface Failures {
  noPosition: () => void;
  noLocale: () => void;
}

const atLaunch: Failures = {
  noPosition: () => InfoAlert('Xảy ra lỗi', 'Không thể xác định vị trí của bạn. Vui lòng thử lại!'),
  noLocale: () => InfoAlert('Xảy ra lỗi', 'Không lấy được dữ liệu từ vị trí của bạn. Vui lòng thử lại!'),
};
const onDemand: Failures = { noPosition: tellNoPosition, noLocale: tellNoPosition };

const check = async () => (await readLocationAccess()) ?? 'unavailable';

/** Looks for the phone's district at once, and again when the user comes back from elsewhere. */
export function useDetection(onDetected: (locale: Locale) => void) {
  const store = useStore<RootState>();
  const [permission, setPermission] = useState<PermissionResult>();
  const isAsking = useRef(false);
  const isBehindQuestion = useRef(false);

  const ask = async () => {
    isAsking.current = true;
    const answer = await requestLocationAccess();
    isAsking.current = false;
    setPermission(answer);
    return answer;
  };

  // Who has chosen a saved district doesn't want another one a moment later.
  const isWanted = () => usingLocaleModeSelector.selector(store.getState()) !== 'SAVED_LOCALE';

  const { submit: detect, submitting: isDetecting } = useSubmit(async (known: PermissionResult, failures: Failures) => {
    if (known !== 'granted' && (await ask()) !== 'granted') {
      return;
    }
    const { isLocated, locale, error } = await detectCurrentLocale();
    if (!isWanted() || isSessionExpired(error)) {
      return;
    }
    if (locale) {
      onDetected(locale);
    } else if (isLocated) {
      failures.noLocale();
    } else {
      failures.noPosition();
    }
  });

  const start = (answer: PermissionResult) => {
    setPermission(answer);
    if (isWanted() && answer !== 'blocked' && answer !== 'unavailable') {
      void detect(answer, atLaunch);
    }
  };

  const retry = () => void check().then(start);
  const startByItself = useEffectEvent(retry);
  useEffect(() => {
    startByItself();
    return onAccessChange(() => startByItself());
  }, []);

  useAppStateChanged(({ current }) => {
    if (current !== 'active') {
      isBehindQuestion.current = isAsking.current;
    } else if (!isBehindQuestion.current) {
      // The system's question puts the app in the background as well: its end is no return.
      retry();
    }
  });

  const allow = async () => {
    const answer = await check();
    if (answer === 'blocked') {
      await openSettings().catch(tellNoPosition);
    } else {
      await detect(answer, onDemand);
    }
  };

  return { permission, isDetecting: isDetecting || !permission, allow, retry };
}
