import { Platform } from 'react-native';

import { openSettings, requestPermission } from '@/platform/permissions/permissions';
import { LOCATION_PERMISSION } from '@/platform/permissions/types';
import { getPosition } from '@/platform/position/position';
import { type Position, POSITION_DENIED } from '@/platform/position/types';

type Outcome = [error?: unknown, position?: Position];

/** Requests the position and calls back exactly once. A call with neither error nor position is also a failure. */
export async function getCurrentLocation(callback: (...outcome: Outcome) => void): Promise<void> {
  callback(...(await locate()));
}

async function locate(): Promise<Outcome> {
  try {
    return [undefined, await getPosition({ timeout: 15000, maximumAge: 1000 })];
  } catch (error) {
    try {
      return [await recover(error)];
    } catch (failure) {
      return [failure];
    }
  }
}

/** Requests the permission on Android, or opens the settings on iOS. Returns the error unless access was granted. */
async function recover(error: unknown): Promise<unknown> {
  if (Platform.OS === 'android' && (await requestPermission(LOCATION_PERMISSION)) === 'granted') {
    return undefined;
  }
  if (Platform.OS === 'ios' && (error as { code?: unknown }).code === POSITION_DENIED) {
    await openSettings();
  }
  return error;
}
