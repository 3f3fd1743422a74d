import { isDeepEqual } from '@/utils/isDeepEqual';

import { type RequestOptions, toWriteKey, useRequest } from './useRequest';
import { useUnsent } from './useUnsent';

interface FormRequestOptions<Draft, Result> extends RequestOptions<[draft: Draft], Result> {
  /** Puts what couldn't be sent back into the form, when it opens again. */
  showUnsent: (draft: Draft) => void;
  /**
   * The stored values that the draft replaces. Once they have changed, it doesn't come back. With them, the form also shows
   * what is still being sent.
   */
  replaces?: (draft: Draft) => unknown;
}

interface Unsent<Draft> {
  draft: Draft;
  replaced?: unknown;
}

/**
 * `useRequest` for a form that holds its content until the backend has it. What couldn't be sent is kept at once, since the
 * user may leave after the failure.
 */
export function useFormRequest<Draft, Result>(
  service: (draft: Draft) => Promise<Result>,
  { showUnsent, replaces, onSuccess, onFailure, ...options }: FormRequestOptions<Draft, Result>,
) {
  const { keepFailed } = useUnsent<Unsent<Draft>>(toWriteKey(options), ({ draft }) => showUnsent(draft), {
    accepts: ({ draft, replaced }) => isDeepEqual(replaced, replaces?.(draft)),
  });
  const keep = (draft: Draft) => keepFailed({ draft, replaced: replaces?.(draft) });

  const sendAndKeep = (draft: Draft) => {
    // The form may open again before the response arrives. One that creates a record then starts with the next one.
    if (replaces) {
      keep(draft);
    }
    return service(draft);
  };
  return useRequest(sendAndKeep, {
    ...options,
    isDraft: true,
    onSuccess(result, draft) {
      keepFailed();
      onSuccess?.(result, draft);
    },
    onFailure(error, draft) {
      keep(draft);
      onFailure?.(error, draft);
    },
  });
}
