import type { Position } from '@/platform/position/types';

import { getCurrentLocation } from './position';

/** Resolves with the device's position, or undefined on any failure. */
export const findPosition = () =>
  new Promise<Position | undefined>(resolve => getCurrentLocation((_, position) => resolve(position)));
