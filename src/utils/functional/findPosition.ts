import type { Position } from '@/platform/position/types';

import { getCurrentLocation } from './position';

/** Where the phone is; nothing when it can't tell, for whatever reason. */
export const findPosition = () =>
  new Promise<Position | undefined>(resolve => getCurrentLocation((_, position) => resolve(position)));
