import { twoDigits } from '@/utils/functional/texts';

/** "mm:ss", without the fraction. */
export const formatPlayTime = (seconds: number) =>
  `${twoDigits(Math.floor(seconds / 60))}:${twoDigits(Math.floor(seconds % 60))}`;
