import { deskPosition } from './deskPosition.web';
import { inTime } from './inTime';
import type { Position, PositionOptions } from './types';

export const getPosition = async (options: PositionOptions): Promise<Position> =>
  deskPosition() ??
  inTime(
    new Promise<Position>((resolve, reject) =>
      navigator.geolocation.getCurrentPosition(resolve, reject, { ...options, enableHighAccuracy: true }),
    ),
    options.timeout,
  );
