import { ApiError, RefusalError } from '@/models/ApiError';

/**
 * Rejects when the backend refuses inside an HTTP success, or sends no envelope at all.
 * Applied per endpoint: on some, a code outside 2xx is an outcome that the caller handles.
 */
export const checked =
  <Args extends unknown[], Answer extends { responseCode?: number; responseText?: string; data?: unknown }>(
    service: (...args: Args) => Promise<Answer>,
  ) =>
  async (...args: Args): Promise<Answer> => {
    const answer = await service(...args);
    if (!answer || typeof answer !== 'object') {
      throw new ApiError(1000, 'Có lỗi xảy ra', 'UNKNOWN');
    }
    const { responseCode, responseText, data } = answer;
    if (!String(responseCode ?? 200).startsWith('2')) {
      throw new RefusalError(responseText, responseCode, data);
    }
    return answer;
  };
