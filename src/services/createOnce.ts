import { type ApiError, isRejected } from '@/models/ApiError';
import { isDeepEqual } from '@/utils/isDeepEqual';

/**
 * Wraps a service that creates a record, because the backend can't recognise a repeated request. If the answer was lost,
 * the same request is sent again only if `find` doesn't find its record.
 */
export function createOnce<Request, Response>(
  create: (request: Request) => Promise<Response>,
  find: (request: Request) => Promise<Response | undefined>,
) {
  let unanswered: Request | undefined;

  return async (request: Request): Promise<Response> => {
    const found = unanswered && isDeepEqual(request, unanswered) ? await find(request) : undefined;
    try {
      const response = found ?? (await create(request));
      unanswered = undefined;
      return response;
    } catch (error) {
      unanswered = isRejected(error as ApiError) ? undefined : request;
      throw error;
    }
  };
}
