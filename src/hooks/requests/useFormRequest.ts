import { isDeepEqual } from '@/utils/isDeepEqual';

import { type RequestOptions, toWriteKey, useRequest } from './useRequest';
import { useUnsent } from './useUnsent';

interface FormRequestOptions<Draft, Result> extends RequestOptions<[draft: Draft], Result> {
  /** Puts what couldn't be sent back into the form, when it opens again. */
  showUnsent: (draft: Draft) => void;
  /** The stored values that the draft replaces. Once they have changed, it doesn't come back. */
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
  const { keepFailed } = useUnsent<Unsent<Draft>>(
    toWriteKey(options),
    ({ draft }) => showUnsent(draft),
    undefined,
    ({ draft, replaced }) => isDeepEqual(replaced, replaces?.(draft)),
  );
  return useRequest(service, {
    ...options,
    isDraft: true,
    onSuccess(result, draft) {
      keepFailed();
      onSuccess?.(result, draft);
    },
    onFailure(error, draft) {
      keepFailed({ draft, replaced: replaces?.(draft) });
      onFailure?.(error, draft);
    },
  });
}
