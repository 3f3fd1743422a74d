import { useIsMounted } from '@/hooks/lifecycle/useIsMounted';
import type { ApiError } from '@/models/ApiError';

import { useSubmit } from './useSubmit';

/**
 * For a request that has no effect unless the user sees it through, such as a sign-in: one at a time, and a response that
 * arrives after unmount is ignored. Writes use `useRequest`.
 */
export function useMountedRequest<Args extends unknown[], Result>(
  service: (...args: Args) => Promise<Result>,
  onSuccess: (result: Result, ...args: Args) => void,
  onFailure: (error: ApiError, ...args: Args) => void,
) {
  const isMounted = useIsMounted();
  const { submit, submitting } = useSubmit((...args: Args) =>
    service(...args).then(
      result => isMounted() && onSuccess(result, ...args),
      (error: ApiError) => isMounted() && onFailure(error, ...args),
    ),
  );
  return { send: submit, sending: submitting };
}
