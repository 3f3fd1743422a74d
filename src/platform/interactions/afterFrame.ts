/** A phone draws on another thread, which needn't be waited for. */
export const afterFrame = (task: () => void): void => task();
