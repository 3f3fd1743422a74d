import { ShowError } from '@/components/CommonComponents';
import type { ApiError } from '@/models/ApiError';

const EXPLAINED_STATUSES = [403, 404, 409];

/** The error view, with the backend's reason where a retry won't help, as for an order that is already paid. */
export const OrderError = ({ error, onRetry }: { error?: ApiError; onRetry: () => void }) => (
  <ShowError
    error={error ?? {}}
    message={error && EXPLAINED_STATUSES.includes(error.status) ? error.message : undefined}
    onPress={onRetry}
  />
);
