/*
 * Prefers the desk page's position, which skips the browser's geolocation; otherwise turns the
 * callback API into a promise with a time limit.
 */
import { deskPosition } from './deskPosition.web';
import type { Position, PositionOptions } from './types';
import { withTimeout } from './withTimeout';

export const getPosition = async (options: PositionOptions): Promise<Position> =>
  deskPosition() ??
  withTimeout(
    new Promise<Position>((resolve, reject) =>
      navigator.geolocation.getCurrentPosition(resolve, reject, { ...options, enableHighAccuracy: true }),
    ),
    options.timeout,
  );
