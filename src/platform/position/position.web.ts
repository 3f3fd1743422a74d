import type { Position, PositionOptions } from './types';

export const getPosition = (options: PositionOptions): Promise<Position> =>
  new Promise((resolve, reject) =>
    navigator.geolocation.getCurrentPosition(resolve, reject, { ...options, enableHighAccuracy: true }),
  );
