const twoDigits = (value: number) => String(Math.floor(value)).padStart(2, '0');

/** "mm:ss", without the fraction. */
export const formatPlayTime = (seconds: number) => `${twoDigits(seconds / 60)}:${twoDigits(seconds % 60)}`;
