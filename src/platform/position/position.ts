import { Platform } from 'react-native';

import { type Position, POSITION_REFUSED, POSITION_TIMED_OUT, PositionError, type PositionOptions } from './types';

/** Where the phone is, as exactly as it can tell. */
export async function getPosition({ timeout, maximumAge }: PositionOptions): Promise<Position> {
  const location = await import('expo-location');
  // iOS asks the user by itself when the position is first wanted.
  const { granted } = await (Platform.OS === 'ios'
    ? location.requestForegroundPermissionsAsync()
    : location.getForegroundPermissionsAsync());
  if (!granted) {
    throw new PositionError(POSITION_REFUSED);
  }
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
