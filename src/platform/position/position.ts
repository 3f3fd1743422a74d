import { Platform } from 'react-native';

import { checkPermission, requestPermission } from '../permissions/permissions';
import { LOCATION_PERMISSION } from '../permissions/types';

import { inTime } from './inTime';
import { type Position, POSITION_REFUSED, PositionError, type PositionOptions } from './types';

/** Where the phone is, as exactly as it can tell. */
export async function getPosition({ timeout, maximumAge }: PositionOptions): Promise<Position> {
  // iOS asks the user by itself when the position is first wanted.
  const findAccess = Platform.OS === 'ios' ? requestPermission : checkPermission;
  if ((await findAccess(LOCATION_PERMISSION)) !== 'granted') {
    throw new PositionError(POSITION_REFUSED);
  }
  return inTime(find(maximumAge), timeout);
}

async function find(maxAge: number): Promise<Position> {
  const location = await import('expo-location');
  return (
    (await location.getLastKnownPositionAsync({ maxAge })) ??
    location.getCurrentPositionAsync({ accuracy: location.Accuracy.High })
  );
}
