import { useEffect, useRef } from 'react';

import type { ApiError } from '@/models/ApiError';

import { useSubmit } from './useSubmit';

/**
 * Sends a form's request, one at a time. An answer that comes when the screen has gone is nobody's: the user gave up.
 * `onSuccess` also gets what was sent.
 */
export function useRequest<Args extends unknown[], Result>(
  service: (...args: Args) => Promise<Result>,
  onSuccess: (result: Result, ...args: Args) => void,
  onFailure: (error: ApiError, ...args: Args) => void,
) {
  const isThere = useRef(false);
  useEffect(() => {
    isThere.current = true;
    return () => {
      isThere.current = false;
    };
  }, []);

  const { submit, submitting } = useSubmit((...args: Args) =>
    service(...args).then(
      result => isThere.current && onSuccess(result, ...args),
      (error: ApiError) => isThere.current && onFailure(error, ...args),
    ),
  );
  return { send: submit, sending: submitting };
}
