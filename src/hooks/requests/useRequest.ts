import { useEffect, useRef } from 'react';

import type { ApiError } from '@/models/ApiError';

import { useSubmit } from './useSubmit';

/**
 * Sends a form's request, one at a time, and ignores a response that arrives after unmount. The callbacks also receive
 * the request's arguments.
 */
export function useRequest<Args extends unknown[], Result>(
  service: (...args: Args) => Promise<Result>,
  onSuccess: (result: Result, ...args: Args) => void,
  onFailure: (error: ApiError, ...args: Args) => void,
) {
  const isMounted = useRef(false);
  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);

  const { submit, submitting } = useSubmit((...args: Args) =>
    service(...args).then(
      result => isMounted.current && onSuccess(result, ...args),
      (error: ApiError) => isMounted.current && onFailure(error, ...args),
    ),
  );
  return { send: submit, sending: submitting };
}
