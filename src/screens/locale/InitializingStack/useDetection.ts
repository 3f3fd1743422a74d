/*
 * Reads the location permission, asks for it where that is possible, and turns the position into a
 * district for `onDetected`. `start` runs on mount, on a reported access change, on a real return
 * to the app and on retry, while `allow` serves an explicit press. Both go through `detect`, which
 * checks the store's mode before it reports anything. Two refs tell a return from the system
 * prompt apart from a return by the user.
 */
import { useEffect, useRef, useState } from 'react';
import { useStore } from 'react-redux';

import { useAppStateChanged } from '@/hooks/lifecycle/useAppStateChanged';
import { readLocationAccess, requestLocationAccess } from '@/hooks/locale/useLocationPermission';
import { useSubmit } from '@/hooks/requests/useSubmit';
import type { ApiError } from '@/models/ApiError';
import type { Locale } from '@/models/Locale';
import { onAccessChange } from '@/platform/permissions/accessChanges';
import { openSettings } from '@/platform/permissions/permissions';
import type { PermissionResult } from '@/platform/permissions/types';
import { useEffectEvent } from '@/platform/react/useEffectEvent';
import { usingLocaleModeSelector } from '@/state/selectors';
import type { RootState } from '@/state/store';
import { failureAlert } from '@/utils/functional/explainFailure';

import { alertNoPosition } from '../parts/alerts';
import { detectCurrentLocale } from '../parts/detectCurrentLocale';

/**
 * The messages for one way of starting a detection. `noLocale` may receive the request's error,
 * while a missing position has none to pass.
 */
interface FailureAlerts {
  noPosition: () => void;
  noLocale: (error?: ApiError) => void;
}

const atLaunch: FailureAlerts = {
  noPosition: failureAlert('Xảy ra lỗi', 'Không thể xác định vị trí của bạn. Vui lòng thử lại!'),
  noLocale: failureAlert('Xảy ra lỗi', 'Không lấy được dữ liệu từ vị trí của bạn. Vui lòng thử lại!'),
};
const onDemand: FailureAlerts = { noPosition: alertNoPosition, noLocale: alertNoPosition };

/**
 * A missing result is treated as 'unavailable', so undefined in the state can only mean that
 * nothing has been read yet.
 */
const readPermission = async () => (await readLocationAccess()) ?? 'unavailable';

/** Detects the current district on mount, and again when the app resumes. */
export function useDetection(onDetected: (locale: Locale) => void) {
  // The store itself is needed because the mode must be read after an await, when a value selected
  // during render could be out of date.
  const store = useStore<RootState>();
  const [permission, setPermission] = useState<PermissionResult>();
  const isPromptOpen = useRef(false);
  /** The system's prompt sends the app to the background, and closing it must not count as a return. */
  const isBehindPrompt = useRef(false);

  const askForPermission = async () => {
    // Raised before the request, so that it is already set when the prompt sends the app to the
    // background.
    isPromptOpen.current = true;
    const result = await requestLocationAccess();
    isPromptOpen.current = false;
    setPermission(result);
    return result;
  };

  // A late detection must not override a saved district chosen in the meantime.
  const shouldDetect = () => usingLocaleModeSelector.selector(store.getState()) !== 'SAVED_LOCALE';

  const { submit: detect, submitting: isDetecting } = useSubmit(
    async (known: PermissionResult, failures: FailureAlerts) => {
      if (known !== 'granted' && (await askForPermission()) !== 'granted') {
        return;
      }
      const { isLocated, locale, error } = await detectCurrentLocale();
      // Checked again here because a saved district may have been chosen while the position was
      // being found. Failures are then silent too.
      if (!shouldDetect()) {
        return;
      }
      if (locale) {
        onDetected(locale);
      } else if (isLocated) {
        failures.noLocale(error);
      } else {
        failures.noPosition();
      }
    },
  );

  const start = async () => {
    // Read afresh on each start, since access may have changed in the settings.
    const result = await readPermission();
    setPermission(result);
    // 'denied' passes, because `detect` can still show the prompt. For 'blocked' and 'unavailable'
    // only the state is updated.
    if (shouldDetect() && result !== 'blocked' && result !== 'unavailable') {
      void detect(result, atLaunch);
    }
  };

  // Lets the effect below subscribe once and still call the `start` of the latest render.
  const autoStart = useEffectEvent(() => void start());
  useEffect(() => {
    autoStart();
    return onAccessChange(() => autoStart());
  }, []);

  useAppStateChanged(({ current }) => {
    if (current !== 'active') {
      // Copied on leaving, because the answer can arrive and clear `isPromptOpen` before the app
      // is active again. The next departure without a prompt sets it back to false, so that return
      // starts a detection.
      isBehindPrompt.current = isPromptOpen.current;
    } else if (!isBehindPrompt.current) {
      void start();
    }
  });

  /** For a press on "allow", which also leads to the settings if the system no longer asks. */
  const allow = async () => {
    const result = await readPermission();
    if (result === 'blocked') {
      // Nothing is detected here. Coming back from the settings makes the app active, which runs
      // `start` with the new permission.
      await openSettings().catch(alertNoPosition);
    } else {
      await detect(result, onDemand);
    }
  };

  // An unknown permission counts as detecting, so the screen shows progress from its first render.
  return { permission, isDetecting: isDetecting || !permission, allow, retry: () => void start() };
}
