import { useSelector } from 'react-redux';

import { useIsHere } from '@/hooks/navigation/useIsHere';
import type { ApiError } from '@/models/ApiError';
import type { RootState } from '@/state/store';
import type { ToggleKind, ToggleValues } from '@/state/Toggles/actions';
import { toggleKey } from '@/state/Toggles/reducer';
import { sendToggle, type ToggleCall } from '@/state/Toggles/sendToggle';
import { toastFailureOf } from '@/utils/toastFailureOf';

export interface ToggleOptions<Kind extends ToggleKind, Response = unknown> extends ToggleCall<Kind, Response> {
  /** Shown while the store has no value for this id. */
  initial: ToggleValues[Kind];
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
  favourite: 'Yêu thích',
  productVote: 'Bình chọn',
  productCommentVote: 'Bình chọn bình luận',
};

/**
 * A like, vote, save or follow. Every component with the same kind and id shares the value and the pending request.
 * The callbacks also run after unmount, since a list may recycle the row, but not after the user has changed.
 */
export function useToggle<Kind extends ToggleKind, Response>(options: ToggleOptions<Kind, Response>) {
  const { kind, id, initial, onFailure, showFailure } = options;
  const isHere = useIsHere();
  const pending = useSelector(({ Toggles }: RootState) => Toggles.pending[toggleKey({ kind, id })]);
  const confirmed = useSelector(({ Toggles }: RootState) => Toggles[kind][id]);
  const value = (pending?.isOptimistic ? pending.value : (confirmed ?? initial)) as ToggleValues[Kind];

  const change = (wanted: ToggleValues[Kind]) =>
    sendToggle(
      {
        ...options,
        onFailure(error) {
          onFailure?.(error);
          if (isHere()) {
            showFailure?.(error);
          } else if (showFailure) {
            toastFailureOf(NAMES[kind], error);
          }
        },
      },
      wanted,
      value,
    );

  return { value, loading: !!pending, change };
}
