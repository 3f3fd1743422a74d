import { type ApiError, NO_INTERNET, RefusalError } from '@/models/ApiError';

import { ShowError } from './ShowError';

const offline = { message: NO_INTERNET, status: 601 };

/** The error view of lists that report a failure as a lost connection, unless `error` is a refusal with its own text. */
export function LostConnection({ error, onReload }: { error?: ApiError; onReload: () => void }) {
  return (
    <ShowError
      error={error instanceof RefusalError ? error : offline}
      buttonText="Tải lại"
      onPress={() => onReload()}
    />
  );
}
