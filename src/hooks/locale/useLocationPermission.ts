import { useEffect, useState } from 'react';

import { runAfterInteractions } from '@/platform/interactions/interactions';
import { checkPermission, requestPermission } from '@/platform/permissions/permissions';
import { LOCATION_PERMISSION, type PermissionResult } from '@/platform/permissions/types';
import { NavigationServices } from '@/utils/NavigationServices';
import { showToastEx } from '@/utils/showToastEx';

import { useLocationAccessChanged } from './useLocationAccessChanged';

/** Reads the permission without prompting; undefined if that fails. */
export const readLocationAccess = () => checkPermission(LOCATION_PERMISSION).catch(() => undefined);

/** Shows the system prompt, unless the permission is blocked. */
export const requestLocationAccess = () => requestPermission(LOCATION_PERMISSION).catch(() => 'unavailable' as const);

/**
 * The location permission, read without prompting after the opening transition and again whenever the app returns to
 * the foreground.
 */
export function useLocationPermission() {
  const [status, setStatus] = useState<PermissionResult>();

  const check = () =>
    void readLocationAccess().then(result => setStatus(previous => result ?? previous ?? 'unavailable'));
  useEffect(() => runAfterInteractions(check), []);
  useLocationAccessChanged(check);

  const request = async (): Promise<PermissionResult> => {
    const result = await requestLocationAccess();
    setStatus(result);
    return result;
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
