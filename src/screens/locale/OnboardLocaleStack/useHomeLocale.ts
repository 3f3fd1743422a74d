import { useRef, useState } from 'react';
import { Platform } from 'react-native';
import { useDispatch } from 'react-redux';

import { useSubmit } from '@/hooks/requests/useSubmit';
import { type ApiError, isSessionExpired } from '@/models/ApiError';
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
import { InfoAlert } from '@/utils/functional/alerts';
import { getCurrentLocation } from '@/utils/functional/position';
import { NavigationServices } from '@/utils/NavigationServices';
import { showToastEx } from '@/utils/showToastEx';

import { tellNoPosition } from '../parts/alerts';

/** How far the way by the phone's position has come. */
type Step = 'locating' | 'adopting' | 'resting';

const RELOAD_DELAY = 300;

function tellFailure(error: unknown): void {
  // The screen shows an expired session itself.
  if (!isSessionExpired(error)) {
    InfoAlert('Lỗi', (error as Error).message || 'Xảy ra lỗi xác thực. Vui lòng thử lại');
  }
}

const tellMissing = () => InfoAlert('Lỗi', 'Thao tác thất bại vui lòng thử lại');

/**
 * Gives the user his district: the one around the phone, or one that he has picked. `onNotOpen` hears that nobody
 * trades where the phone is, with the district there if it has one.
 */
export function useHomeLocale(radius: number, onNotOpen: (locale?: Locale) => void) {
  const dispatch = useDispatch();
  const [step, setStep] = useState<Step>();
  // A newer position, or a search by name begun meanwhile, makes this one worthless.
  const latest = useRef(0);
  const startOver = () => {
    const call = ++latest.current;
    return () => call === latest.current;
  };

  const detect = (place: Point, isWanted: () => boolean) =>
    detectLocaleService(place).catch((error: ApiError) => {
      const { status, message } = error;
      if (isWanted() && !isSessionExpired(error)) {
        showToastEx(message);
        if (status >= 400 && status < 500) {
          onNotOpen();
        }
      }
    });

  /** Answers whether the user has his district now. */
  const adopt = async (place: Point, isWanted: () => boolean): Promise<boolean> => {
    const found = await detect(place, isWanted);
    if (!isWanted() || !found?.data) {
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
      tellMissing();
    } catch (error) {
      tellFailure(error);
    }
    return false;
  };

  const stopLocating = () => {
    startOver();
    setStep('resting');
  };

  const locate = () => {
    const isWanted = startOver();
    setStep('locating');
    getCurrentLocation(async (error, position) => {
      if (!isWanted()) {
        return;
      }
      if (error || !position) {
        setStep('resting');
        tellNoPosition();
        return;
      }
      setStep('adopting');
      const isAdopted = await adopt({ lat: position.coords.latitude, lng: position.coords.longitude }, isWanted);
      // The spinner stays on a screen that is leaving.
      if (isWanted() && !isAdopted) {
        setStep('resting');
      }
    });
  };

  const { submit: save, submitting: isSaving } = useSubmit(async ({ id, shortName }: Locale) => {
    stopLocating();
    dispatch(SetUsingLocaleModeAction('SAVED_LOCALE'));
    try {
      const { data } = await saveLocale({ localeId: id!, radius, aliasName: shortName });
      if (!data?.locales) {
        tellMissing();
        return;
      }
      dispatch(ProfileStatusSuccessAction({ locales: data.locales }));
      if (Platform.OS === 'android') {
        setTimeout(() => emitter.emit(AppEvents.ANDROID_RELOAD_SCREEN), RELOAD_DELAY);
      } else {
        NavigationServices.resetRoot();
      }
    } catch (error) {
      tellFailure(error);
    }
  });

  return { locate, stopLocating, save, step, isSaving };
}
