import { useEffect, useState } from 'react';

import { runAfterInteractions } from '@/platform/interactions/interactions';
import { checkPermission, requestPermission } from '@/platform/permissions/permissions';
import { LOCATION_PERMISSION, type PermissionResult } from '@/platform/permissions/types';
import { NavigationServices } from '@/utils/NavigationServices';
import { showToastEx } from '@/utils/showToastEx';

import { useLocationAccessChanged } from './useLocationAccessChanged';

/** Without a dialog; nothing where the state can't be read. */
export const readLocationAccess = () => checkPermission(LOCATION_PERMISSION).catch(() => undefined);

/** Shows the system's question, as long as the system still asks. */
export const requestLocationAccess = () => requestPermission(LOCATION_PERMISSION).catch(() => 'unavailable' as const);

/**
 * Whether the app may know where the phone is: read without a dialog once the screen has appeared, and again whenever
 * the user comes back to the app.
 */
export function useLocationPermission() {
  const [status, setStatus] = useState<PermissionResult>();

  const check = () => void readLocationAccess().then(answer => setStatus(held => answer ?? held ?? 'unavailable'));
  useEffect(() => runAfterInteractions(check), []);
  useLocationAccessChanged(check);

  const request = async (): Promise<PermissionResult> => {
    const answer = await requestLocationAccess();
    setStatus(answer);
    return answer;
  };

  const onPermissionChange = (changed?: PermissionResult) => {
    if (changed) {
      setStatus(changed);
    }
    if (changed === 'granted') {
      showToastEx('Đã đổi quyền truy cập. Bạn hãy thực hiện xác thực lại.');
    }
  };

  /** Opens the screen that leads to the system's settings. */
  const explain = () =>
    NavigationServices.navigate('OnBoardingLocationPermission2', { permissionStatus: status, onPermissionChange });

  return { status, check, request, explain };
}
