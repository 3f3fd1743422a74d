import { useSelector, useStore } from 'react-redux';

import { useIsHere } from '@/hooks/navigation/useIsHere';
import type { ApiError } from '@/models/ApiError';
import type { RootState } from '@/state/store';
import {
  ToggleFailureAction,
  type ToggleKind,
  ToggleRequestAction,
  ToggleSuccessAction,
  type ToggleValues,
} from '@/state/Toggles/actions';
import { toggleKey } from '@/state/Toggles/reducer';
import { toastFailureOf } from '@/utils/toastFailureOf';

export interface ToggleOptions<Kind extends ToggleKind, Response = unknown> {
  kind: Kind;
  id: number;
  /** Shown while the store has no value for this id. */
  initial: ToggleValues[Kind];
  send: (value: ToggleValues[Kind]) => Promise<Response>;
  /** Reads the new value from a response that reports it. */
  readValue?: (response: Response, sent: ToggleValues[Kind]) => ToggleValues[Kind];
  /** With false, the value changes only after the response. */
  optimistic?: boolean;
  /** With false, `onSuccess` puts the value into the record it came with, and the store forgets it. */
  stored?: boolean;
  onSuccess?: (value: ToggleValues[Kind], response: Response) => void;
  onFailure?: (error: ApiError) => void;
  /** Runs only if the user is still on this screen. Elsewhere a toast says what has failed. */
  showFailure?: (error: ApiError) => void;
}

/** What the user gets to read if it fails. */
const NAMES: Record<ToggleKind, string> = {
  follow: 'Quan tâm',
  threadLike: 'Thích bài viết',
  threadVote: 'Bình chọn bài viết',
  threadSave: 'Lưu bài viết',
  threadMute: 'Đổi thông báo bài viết',
  commentLike: 'Thích bình luận',
  commentVote: 'Bình chọn bình luận',
};

/**
 * A like, vote, save or follow. Every component with the same kind and id shares the value and the pending request.
 * The callbacks also run after unmount, since a list may recycle the row, but not after the user has changed.
 */
export function useToggle<Kind extends ToggleKind, Response>(options: ToggleOptions<Kind, Response>) {
  const { kind, id, initial, send, readValue, optimistic = true, stored = true } = options;
  const { onSuccess, onFailure, showFailure } = options;
  const isHere = useIsHere();
  const store = useStore<RootState>();
  const pendingOf = ({ Toggles }: RootState) => Toggles.pending[toggleKey({ kind, id })];
  const pending = useSelector(pendingOf);
  const confirmed = useSelector(({ Toggles }: RootState) => Toggles[kind][id]);

  const change = async (value: ToggleValues[Kind]) => {
    // These endpoints flip the state, so a second call would undo the first.
    if (pendingOf(store.getState())) {
      return;
    }
    const request = { kind, id, value, isOptimistic: optimistic };
    const isCurrent = () => pendingOf(store.getState()) === request;
    store.dispatch(ToggleRequestAction(request));
    let response: Response;
    try {
      response = await send(value);
    } catch (error) {
      if (isCurrent()) {
        store.dispatch(ToggleFailureAction(request));
        onFailure?.(error as ApiError);
        if (isHere()) {
          showFailure?.(error as ApiError);
        } else if (showFailure) {
          toastFailureOf(NAMES[kind], error as ApiError);
        }
      }
      return;
    }
    if (isCurrent()) {
      const confirmedValue = readValue ? readValue(response, value) : value;
      store.dispatch(ToggleSuccessAction({ kind, id, value: stored ? confirmedValue : undefined }));
      onSuccess?.(confirmedValue, response);
    }
  };

  const value = (pending?.isOptimistic ? pending.value : (confirmed ?? initial)) as ToggleValues[Kind];
  return { value, loading: !!pending, change };
}
