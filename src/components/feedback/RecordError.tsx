import { useLeave } from '@/hooks/navigation/useLeave';
import type { ApiError } from '@/models/ApiError';

import { ShowError } from './ShowError';

interface RecordErrorProps {
  /** Missing if the record can't even be asked for, as after a broken link. */
  error?: ApiError;
  /** Says that there is no such record, unless the backend does. */
  missing: string;
  onRetry?: () => void;
}

/** The error view of a screen that shows one record. If that doesn't exist, it leads back, since a retry won't help. */
export function RecordError({ error, missing, onRetry }: RecordErrorProps) {
  const leave = useLeave();
  return !error || error.status === 404 ? (
    <ShowError buttonText="Quay lại" error={{}} message={error?.message || missing} onPress={leave} />
  ) : (
    <ShowError error={error} onPress={onRetry} />
  );
}
