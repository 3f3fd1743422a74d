import { type RequestOptions, useRequest } from './useRequest';
import { useUnsent } from './useUnsent';

interface FormRequestOptions<Draft, Result> extends RequestOptions<[draft: Draft], Result> {
  /** Puts what couldn't be sent back into the form, when it opens again. */
  showUnsent: (draft: Draft) => void;
}

/**
 * `useRequest` for a form that holds its content until the backend has it. What couldn't be sent is kept at once, since the
 * user may leave after the failure.
 */
export function useFormRequest<Draft, Result>(
  service: (draft: Draft) => Promise<Result>,
  { showUnsent, onSuccess, onFailure, ...options }: FormRequestOptions<Draft, Result>,
) {
  const { keepFailed } = useUnsent<Draft>(`${options.name}/${options.id ?? ''}`, showUnsent);
  return useRequest(service, {
    ...options,
    onSuccess(result, draft) {
      keepFailed();
      onSuccess?.(result, draft);
    },
    onFailure(error, draft) {
      keepFailed(draft);
      onFailure?.(error, draft);
    },
  });
}
