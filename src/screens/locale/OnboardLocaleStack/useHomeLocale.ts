import { useRef, useState } from 'react';
import { Platform } from 'react-native';
import { useDispatch } from 'react-redux';

import { useSubmit } from '@/hooks/requests/useSubmit';
import type { ApiError } from '@/models/ApiError';
import type { Locale } from '@/models/Locale';
import type { Point } from '@/platform/map/types';
import {
  detectLocaleService,
  detectNUserNVerifyLocaleService,
  useLocaleService as saveLocale,
} from '@/services/duskleaf/locale/localeServices';
import { ProfileStatusSuccessAction, SetUsingLocaleModeAction } from '@/state/MyProfile/actions';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';
import { alertFailure, InfoAlert } from '@/utils/functional/alerts';
import { getCurrentLocation } from '@/utils/functional/position';
import { NavigationServices } from '@/utils/NavigationServices';
import { showToastEx } from '@/utils/showToastEx';

import { alertNoPosition } from '../parts/alerts';

/** Progress of setting the district from the device's position. */
type Step = 'locating' | 'adopting' | 'idle';

const RELOAD_DELAY_MS = 300;

const alertUnsaved = (error: unknown) =>
  alertFailure(
    (error as ApiError).message ? (error as ApiError) : { message: 'Xảy ra lỗi xác thực. Vui lòng thử lại' },
  );

const alertMissingData = () => InfoAlert('Lỗi', 'Thao tác thất bại vui lòng thử lại');

/**
 * Sets the user's home district, from the device's position or from a pick. `onNotOpen` is called when the position
 * isn't in an open district, with that district if there is one.
 */
export function useHomeLocale(radius: number, onNotOpen: (locale?: Locale) => void) {
  const dispatch = useDispatch();
  const [step, setStep] = useState<Step>();
  // A newer position request, or a search by name, makes the running one stale.
  const latest = useRef(0);
  const startAttempt = () => {
    const call = ++latest.current;
    return () => call === latest.current;
  };

  const detect = (place: Point, isCurrent: () => boolean) =>
    detectLocaleService(place).catch((error: ApiError) => {
      const { status, message } = error;
      if (isCurrent()) {
        showToastEx(message);
        if (status >= 400 && status < 500) {
          onNotOpen();
        }
      }
    });

  /** Resolves to whether the district was set. */
  const adopt = async (place: Point, isCurrent: () => boolean): Promise<boolean> => {
    const found = await detect(place, isCurrent);
    if (!isCurrent() || !found?.data) {
      return false;
    }
    if (!found.data.isOpened) {
      onNotOpen({ ...found.data, ...place });
      return false;
    }
    try {
      const { data } = await detectNUserNVerifyLocaleService({ ...place, radius });
      if (data?.locale) {
        dispatch(ProfileStatusSuccessAction({ locales: [data.locale] }));
        NavigationServices.resetRoot();
        return true;
      }
      alertMissingData();
    } catch (error) {
      alertUnsaved(error);
    }
    return false;
  };

  const stopLocating = () => {
    startAttempt();
    setStep('idle');
  };

  const locate = () => {
    const isCurrent = startAttempt();
    setStep('locating');
    getCurrentLocation(async (error, position) => {
      if (!isCurrent()) {
        return;
      }
      if (error || !position) {
        setStep('idle');
        alertNoPosition();
        return;
      }
      setStep('adopting');
      const isAdopted = await adopt({ lat: position.coords.latitude, lng: position.coords.longitude }, isCurrent);
      // On success the spinner stays until the screen is replaced.
      if (isCurrent() && !isAdopted) {
        setStep('idle');
      }
    });
  };

  const { submit: save, submitting: isSaving } = useSubmit(async ({ id, shortName }: Locale) => {
    stopLocating();
    dispatch(SetUsingLocaleModeAction('SAVED_LOCALE'));
    try {
      const { data } = await saveLocale({ localeId: id!, radius, aliasName: shortName });
      if (!data?.locales) {
        alertMissingData();
        return;
      }
      dispatch(ProfileStatusSuccessAction({ locales: data.locales }));
      if (Platform.OS === 'android') {
        setTimeout(() => emitter.emit(AppEvents.ANDROID_RELOAD_SCREEN), RELOAD_DELAY_MS);
      } else {
        NavigationServices.resetRoot();
      }
    } catch (error) {
      alertUnsaved(error);
    }
  });

  return { locate, stopLocating, save, step, isSaving };
}
