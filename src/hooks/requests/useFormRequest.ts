import { useRef } from 'react';

import type { RequestOptions } from './useRequest';
import { useRequest } from './useRequest';
import { useUnsent } from './useUnsent';

interface FormRequestOptions<Draft, Result> extends RequestOptions<[draft: Draft], Result> {
  /** Puts what couldn't be sent back into the form, when it opens again. */
  showUnsent: (draft: Draft) => void;
}

/** `useRequest` for a form that holds its content until the backend has it. What couldn't be sent is never lost. */
export function useFormRequest<Draft, Result>(
  service: (draft: Draft) => Promise<Result>,
  { showUnsent, onSuccess, onFailure, ...options }: FormRequestOptions<Draft, Result>,
) {
  const { keep, drop } = useUnsent<Draft>(`${options.name}/${options.id ?? ''}`, showUnsent);
  const failed = useRef<Draft>(undefined);
  // Kept at once: the user may leave the form after the failure, or the system may stop the app.
  const keepInstead = (draft?: Draft) => {
    if (failed.current !== undefined) {
      drop(failed.current);
    }
    failed.current = draft;
    if (draft !== undefined) {
      keep(draft);
    }
  };

  return useRequest(service, {
    ...options,
    onSuccess(result, draft) {
      keepInstead(undefined);
      onSuccess?.(result, draft);
    },
    onFailure(error, draft) {
      keepInstead(draft);
      onFailure?.(error, draft);
    },
  });
}
