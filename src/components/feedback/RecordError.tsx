import { useLeave } from '@/hooks/navigation/useLeave';
import { type ApiError, isNotFound, UNEXPLAINED_FAILURE } from '@/models/ApiError';

import { ShowError, type ShowErrorProps } from './ShowError';

interface RecordErrorProps extends Pick<ShowErrorProps, 'buttonText' | 'onPress'> {
  /** Missing if there is nothing to ask for, as after a broken link. */
  error?: ApiError;
  /** Shown for a missing record if the backend gives no reason. */
  notFoundText: string;
}

/** The error view of a screen about one record. If that no longer exists, it says so and leads back: no retry helps. */
export function RecordError({ error, notFoundText, ...retryProps }: RecordErrorProps) {
  const leave = useLeave();
  const reason = error?.message === UNEXPLAINED_FAILURE ? '' : error?.message;
  return !error || isNotFound(error) ? (
    <ShowError buttonText="Quay lại" error={{}} message="" title={reason || notFoundText} onPress={leave} />
  ) : (
    <ShowError error={error} {...retryProps} />
  );
}
