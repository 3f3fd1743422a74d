import type { Screens } from './types';

export const searchScreens: Screens = {};
