import { inTime } from './inTime';
import type { Position, PositionOptions } from './types';

export const getPosition = (options: PositionOptions): Promise<Position> =>
  inTime(
    new Promise<Position>((resolve, reject) =>
      navigator.geolocation.getCurrentPosition(resolve, reject, { ...options, enableHighAccuracy: true }),
    ),
    options.timeout,
  );
