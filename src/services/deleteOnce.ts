import { type ApiError, isNotFound } from '@/models/ApiError';

/**
 * Wraps a service that deletes a record. One that no longer exists counts as deleted: an earlier attempt may have done so
 * although its answer was lost.
 */
export const deleteOnce =
  <Args extends unknown[]>(remove: (...args: Args) => Promise<unknown>) =>
  async (...args: Args): Promise<void> => {
    try {
      await remove(...args);
    } catch (error) {
      if (!isNotFound(error as ApiError)) {
        throw error;
      }
    }
  };
