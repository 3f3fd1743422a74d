import type { Screens } from './types';

export const productScreens: Screens = {};
