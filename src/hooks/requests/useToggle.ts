import { useSelector, useStore } from 'react-redux';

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

interface ToggleOptions<Kind extends ToggleKind> {
  kind: Kind;
  id: number;
  /** Shown while the store has no value for this id. */
  initial: ToggleValues[Kind];
  send: (value: ToggleValues[Kind]) => Promise<unknown>;
  /** With false, the value changes only after the response. */
  optimistic?: boolean;
  onSuccess?: (value: ToggleValues[Kind]) => void;
  onFailure?: (error: ApiError) => void;
}

/**
 * A like, vote, save or follow. Every component with the same kind and id shares the value and the pending request.
 * The callbacks also run after unmount, since a list may recycle the row, but not after the user has changed.
 */
export function useToggle<Kind extends ToggleKind>(options: ToggleOptions<Kind>) {
  const { kind, id, initial, send, optimistic = true, onSuccess, onFailure } = options;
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
    try {
      await send(value);
    } catch (error) {
      if (isCurrent()) {
        store.dispatch(ToggleFailureAction(request));
        onFailure?.(error as ApiError);
      }
      return;
    }
    if (isCurrent()) {
      store.dispatch(ToggleSuccessAction(request));
      onSuccess?.(value);
    }
  };

  const value = (pending?.isOptimistic ? pending.value : (confirmed ?? initial)) as ToggleValues[Kind];
  return { value, loading: !!pending, change };
}
