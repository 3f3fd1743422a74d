import { Platform } from 'react-native';

import { checkPermission, requestPermission } from '../permissions/permissions';
import { LOCATION_PERMISSION } from '../permissions/types';
import { type Position, POSITION_REFUSED, POSITION_TIMED_OUT, PositionError, type PositionOptions } from './types';

/** Where the phone is, as exactly as it can tell. */
export async function getPosition({ timeout, maximumAge }: PositionOptions): Promise<Position> {
  // iOS asks the user by itself when the position is first wanted.
  const findAccess = Platform.OS === 'ios' ? requestPermission : checkPermission;
  if ((await findAccess(LOCATION_PERMISSION)) !== 'granted') {
    throw new PositionError(POSITION_REFUSED);
  }
  const location = await import('expo-location');
  const recent = await location.getLastKnownPositionAsync({ maxAge: maximumAge });
  if (recent) {
    return recent;
  }

  let timer: ReturnType<typeof setTimeout> | undefined;
  const tooLate = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new PositionError(POSITION_TIMED_OUT)), timeout);
  });
  return Promise.race([location.getCurrentPositionAsync({ accuracy: location.Accuracy.High }), tooLate]).finally(() =>
    clearTimeout(timer),
  );
}
