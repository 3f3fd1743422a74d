/*
 * Settles the permission first, then prefers a recent cached position over a fresh one. A refusal
 * and a timeout both reject with a `PositionError`, told apart by its code.
 */
import { Platform } from 'react-native';

import { checkPermission, requestPermission } from '../permissions/permissions';
import { LOCATION_PERMISSION } from '../permissions/types';

import { type Position, POSITION_DENIED, PositionError, type PositionOptions } from './types';
import { withTimeout } from './withTimeout';

/** Returns the device's position with high accuracy. */
export async function getPosition({ timeout, maximumAge }: PositionOptions): Promise<Position> {
  // On iOS the first position request also prompts for permission.
  const getPermission = Platform.OS === 'ios' ? requestPermission : checkPermission;
  if ((await getPermission(LOCATION_PERMISSION)) !== 'granted') {
    throw new PositionError(POSITION_DENIED);
  }
  // The clock starts only here, so time spent in the permission prompt doesn't count.
  return withTimeout(find(maximumAge), timeout);
}

async function find(maxAge: number): Promise<Position> {
  const location = await import('expo-location');
  // The cached lookup gives null if nothing is younger than `maxAge`.
  return (
    (await location.getLastKnownPositionAsync({ maxAge })) ??
    location.getCurrentPositionAsync({ accuracy: location.Accuracy.High })
  );
}
