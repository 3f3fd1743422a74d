import { useSelector, useStore } from 'react-redux';

import { useIsHere } from '@/hooks/navigation/useIsHere';
import type { ApiError } from '@/models/ApiError';
import type { RouteId } from '@/models/routes/RouteId';
import { useLatestCallback } from '@/platform/react/useLatestCallback';
import type { RootState } from '@/state/store';
import { WriteEndedAction, WriteStartedAction } from '@/state/Writes/actions';
import { showToastEx } from '@/utils/showToastEx';
import { toastFailureOf } from '@/utils/toastFailureOf';
import { toastReason } from '@/utils/toastReason';

export interface RequestOptions<Args extends unknown[], Result> {
  /** What the user asks for, such as "Rời hội". It begins the message that he gets on another screen. */
  name: string;
  /** The record it is about. Components with the same name and id share the running call. */
  id?: RouteId;
  /** Always runs: updates the store and the lists, and closes the sent form. */
  onSuccess?: (result: Result, ...args: Args) => void;
  /** Always runs: keeps what was written. */
  onFailure?: (error: ApiError, ...args: Args) => void;
  /** Runs only if the user is still on this screen, and may open the next one. Elsewhere a toast reports the success. */
  showSuccess?: (result: Result, ...args: Args) => void;
  /** Runs only if the user is still on this screen; by default a toast. Elsewhere a toast says what has failed. */
  showFailure?: (error: ApiError, ...args: Args) => void;
  /** Sends further calls while one is running. */
  isParallel?: boolean;
  /**
   * Its first argument is something that the user has written. The store holds it while it is sent: every copy of the form
   * sees it, and he is warned before he loses it by changing accounts.
   */
  isDraft?: boolean;
}

let lastWriteId = 0;

export const toWriteKey = ({ name, id = '' }: { name: string; id?: RouteId }) => `${name}/${id}`;

export const isSending =
  (key: string) =>
  ({ Writes }: RootState) =>
    Object.values(Writes.running).some(write => write?.key === key);

/**
 * Sends a write, one call at a time, also when its screen is closed and opened again. The callbacks also receive the
 * arguments, and none runs once the user has changed.
 */
export function useRequest<Service extends (...args: never[]) => Promise<unknown>>(
  // Inferring the arguments themselves would also consult the callbacks, which may leave them out.
  service: Service,
  options: RequestOptions<Parameters<Service>, Awaited<ReturnType<Service>>>,
) {
  type Args = Parameters<Service>;
  type Result = Awaited<ReturnType<Service>>;
  const { name, isParallel, isDraft, onSuccess, onFailure, showSuccess } = options;
  const { showFailure = toastReason } = options;
  const key = toWriteKey(options);
  const store = useStore<RootState>();
  const isRunning = isSending(key);
  const sending = useSelector(isRunning);
  const isHere = useIsHere();

  const send = useLatestCallback(async (...args: Args): Promise<void> => {
    if (!isParallel && isRunning(store.getState())) {
      return;
    }
    const writeId = ++lastWriteId;
    store.dispatch(WriteStartedAction({ writeId, key, draft: isDraft ? args[0] : undefined }));
    const report = await (service(...args) as Promise<Result>).then(
      result => () => {
        const wasHere = isHere();
        onSuccess?.(result, ...args);
        if (wasHere) {
          showSuccess?.(result, ...args);
        } else if (showSuccess) {
          showToastEx(`${name} thành công`);
        }
      },
      (error: ApiError) => () => {
        onFailure?.(error, ...args);
        if (isHere()) {
          showFailure(error, ...args);
        } else {
          toastFailureOf(name, error);
        }
      },
    );
    // The slice is reset when another user signs in or out.
    if (store.getState().Writes.running[writeId]) {
      store.dispatch(WriteEndedAction(writeId));
      report();
    }
  });

  return { send, sending };
}
