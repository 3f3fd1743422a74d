import { ApiError, RefusalError } from '@/models/ApiError';

/**
 * Rejects when an HTTP success has a non-2xx `responseCode` or no envelope. Applied per endpoint, because on some a
 * non-2xx code is an outcome that the caller handles.
 */
export const checked =
  <Args extends unknown[], Response extends { responseCode?: number; responseText?: string; data?: unknown }>(
    service: (...args: Args) => Promise<Response>,
  ) =>
  async (...args: Args): Promise<Response> => {
    const response = await service(...args);
    if (!response || typeof response !== 'object') {
      throw new ApiError(1000, 'Có lỗi xảy ra', 'UNKNOWN');
    }
    const { responseCode, responseText, data } = response;
    if (!String(responseCode ?? 200).startsWith('2')) {
      throw new RefusalError(responseText, responseCode, data);
    }
    return response;
  };
