import { useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useState } from 'react';

import { checkPermission, requestPermission } from '@/platform/permissions/permissions';
import { LOCATION_PERMISSION, type PermissionAnswer } from '@/platform/permissions/types';
import { logEvent } from '@/utils/analytics';
import { InfoAlert } from '@/utils/functional/alerts';
import { showToastEx } from '@/utils/showToastEx';

/** "requestForm": not asked yet; "later": the user would rather choose from the list. */
export type LocationAccess = PermissionAnswer | 'requestForm' | 'later';

interface Consequences {
  onGranted: () => void;
  onRefused: () => void;
}

interface Navigation {
  navigate(name: string, params: object): void;
}

/** What a check without a dialog says; who has answered the first question already isn't asked again. */
function toAccess(answer: PermissionAnswer, held?: LocationAccess): LocationAccess {
  if (answer === 'denied') {
    return held ?? 'requestForm';
  }
  return answer === 'unavailable' ? 'denied' : answer;
}

/** Whether the app may know where the phone is. */
export function useLocationAccess({ onGranted, onRefused }: Consequences) {
  const navigation = useNavigation<Navigation>();
  const [access, setAccess] = useState<LocationAccess>();

  const act = useEffectEvent(() => {
    if (access === 'granted') {
      onGranted();
    } else if (access && access !== 'requestForm' && access !== 'later') {
      onRefused();
    }
  });
  useEffect(() => act(), [access]);

  const check = useCallback(() => {
    checkPermission(LOCATION_PERMISSION)
      .catch(() => 'unavailable' as const)
      .then(answer => setAccess(held => toAccess(answer, held)));
  }, []);
  useEffect(check, [check]);

  const onPermissionChange = (status?: PermissionAnswer) => {
    if (status) {
      setAccess(status);
    }
    if (status === 'granted') {
      showToastEx('Đã đổi quyền truy cập. Bạn hãy thực hiện xác thực lại.');
    }
  };

  const ask = async () => {
    const before = access;
    const answer = await requestPermission(LOCATION_PERMISSION).catch(() => 'unavailable' as const);
    setAccess(answer);
    if (answer === 'granted') {
      logEvent({ name: 'obl_permission_granted' });
      if (before === 'granted') {
        onGranted();
      }
    } else if (answer === 'blocked') {
      logEvent({ name: 'obl_permission_blocked' });
      if (before !== 'later' && before !== 'requestForm') {
        navigation.navigate('OnBoardingLocationPermission2', { permissionStatus: answer, onPermissionChange });
      }
    } else if (answer === 'unavailable') {
      InfoAlert(
        'Cảnh báo',
        'Tính năng Định vị vị trí trên thiết bị không khả dụng. Vui lòng kiểm tra lại thiết bị.',
      );
    }
  };

  return { access, check, ask, putOff: () => setAccess('later') };
}
