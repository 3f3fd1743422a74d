import { Platform } from 'react-native';

import { openSettings, requestPermission } from '@/platform/permissions/permissions';
import { LOCATION_PERMISSION } from '@/platform/permissions/types';
import { getPosition } from '@/platform/position/position';
import { type Position, POSITION_REFUSED } from '@/platform/position/types';

type Outcome = [error?: unknown, position?: Position];

/** Asks for one position and calls back exactly once; no error and no position is a failure as well. */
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

/** Leads the user to where he can allow it; answers what is left of the error. */
async function recover(error: unknown): Promise<unknown> {
  if (Platform.OS === 'android' && (await requestPermission(LOCATION_PERMISSION)) === 'granted') {
    return undefined;
  }
  if (Platform.OS === 'ios' && (error as { code?: unknown }).code === POSITION_REFUSED) {
    await openSettings();
  }
  return error;
}

const MILES_PER_DEGREE = 60 * 1.1515;
const UNITS = { M: 1, K: 1.609344, N: 0.8684 };
const radians = (degrees: number) => (degrees * Math.PI) / 180;

/** The distance in miles, kilometres ("K") or nautical miles ("N"). */
export function distanceBeetween(
  lat1: number,
  lon1: number,
  lat2: number,
  lon2: number,
  unit: keyof typeof UNITS = 'M',
): number {
  if (lat1 === lat2 && lon1 === lon2) {
    return 0;
  }
  const cosine =
    Math.sin(radians(lat1)) * Math.sin(radians(lat2)) +
    Math.cos(radians(lat1)) * Math.cos(radians(lat2)) * Math.cos(radians(lon1 - lon2));
  const degrees = (Math.acos(Math.min(1, cosine)) * 180) / Math.PI;
  return degrees * MILES_PER_DEGREE * UNITS[unit];
}
