import { useRef, useState } from 'react';
import { Platform } from 'react-native';
import { useDispatch } from 'react-redux';

import { useSubmit } from '@/hooks/useSubmit';
import type { Locale } from '@/models/Locale';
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

const RELOAD_DELAY = 300;

const tellFailure = (error: unknown) =>
  InfoAlert('Lỗi', (error as Error).message || 'Xảy ra lỗi xác thực. Vui lòng thử lại');
const tellMissing = () => InfoAlert('Lỗi', 'Thao tác thất bại vui lòng thử lại');

/** Gives the user his district: the one around the phone, or one that he has picked. */
export function useHomeLocale(radius: number, onNotOpen: (locale: Locale) => void) {
  const dispatch = useDispatch();
  const [isLocating, setLocating] = useState(false);
  const [isAdopting, setAdopting] = useState(false);
  // A newer position, or a search by name begun meanwhile, makes this one worthless.
  const latest = useRef(0);
  const startOver = () => {
    const call = ++latest.current;
    return () => call === latest.current;
  };

  const adopt = async (place: { lat: number; lng: number }, isWanted: () => boolean) => {
    const found = await detectLocaleService(place).catch(({ message }: Error) => showToastEx(message));
    if (!isWanted() || !found?.data) {
      return;
    }
    if (!found.data.isOpened) {
      onNotOpen({ ...found.data, ...place });
      return;
    }
    try {
      const { data } = await detectNUserNVerifyLocaleService({ ...place, radius });
      if (data?.locale) {
        dispatch(ProfileStatusSuccessAction({ locales: [data.locale] }));
        NavigationServices.resetRoot();
      } else {
        tellMissing();
      }
    } catch (error) {
      tellFailure(error);
    }
  };

  const stopLocating = () => {
    startOver();
    setLocating(false);
    setAdopting(false);
  };

  const locate = () => {
    const isWanted = startOver();
    setLocating(true);
    getCurrentLocation(async (error, position) => {
      if (!isWanted()) {
        return;
      }
      setLocating(false);
      if (error || !position) {
        InfoAlert('Xảy ra lỗi', 'Không thể lấy thông tin vị trí của bạn. Vui lòng thử lại!');
        return;
      }
      setAdopting(true);
      await adopt({ lat: position.coords.latitude, lng: position.coords.longitude }, isWanted);
      if (isWanted()) {
        setAdopting(false);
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

  return { locate, stopLocating, save, isLocating, isAdopting, isSaving };
}
