import type { Screens } from './types';

export const offerScreens: Screens = {};
