import type { Screens } from './types';

export const postingScreens: Screens = {};
