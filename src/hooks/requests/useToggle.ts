import { useSelector } from 'react-redux';

import { useIsHere } from '@/hooks/navigation/useIsHere';
import type { ApiError } from '@/models/ApiError';
import type { RootState } from '@/state/store';
import type { ToggleKind, ToggleValues } from '@/state/Toggles/actions';
import { toggleKey } from '@/state/Toggles/reducer';
import { markOf, sendToggle, type ToggleCall } from '@/state/Toggles/sendToggle';
import { toastFailureOf } from '@/utils/toastFailureOf';

export interface ToggleOptions<Kind extends ToggleKind, Response = unknown> extends ToggleCall<Kind, Response> {
  /** Shown while the store has no value for this id. */
  initial: ToggleValues[Kind];
  /** Runs only if the user is still on this screen. Elsewhere a toast says what has failed. */
  showFailure?: (error: ApiError) => void;
}

/** What the user gets to read if it fails, by whether the press was to set the mark or to take it back. */
const NAMES: Record<ToggleKind, { set: string; unset: string }> = {
  follow: { set: 'Quan tâm', unset: 'Bỏ quan tâm' },
  threadLike: { set: 'Thích bài viết', unset: 'Bỏ thích bài viết' },
  threadVote: { set: 'Bình chọn bài viết', unset: 'Bỏ bình chọn bài viết' },
  threadSave: { set: 'Lưu bài viết', unset: 'Bỏ lưu bài viết' },
  threadMute: { set: 'Tắt thông báo bài viết', unset: 'Mở thông báo bài viết' },
  commentLike: { set: 'Thích bình luận', unset: 'Bỏ thích bình luận' },
  commentVote: { set: 'Bình chọn bình luận', unset: 'Bỏ bình chọn bình luận' },
  favourite: { set: 'Yêu thích', unset: 'Bỏ yêu thích' },
  productVote: { set: 'Bình chọn', unset: 'Bỏ bình chọn' },
  productCommentVote: { set: 'Bình chọn bình luận', unset: 'Bỏ bình chọn bình luận' },
  chatNotification: { set: 'Mở thông báo tin nhắn', unset: 'Tắt thông báo tin nhắn' },
};

const isSet = (value: ToggleValues[ToggleKind]) => ![false, 'NONE'].includes(markOf(value));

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
            toastFailureOf(NAMES[kind][isSet(wanted) ? 'set' : 'unset'], error);
          }
        },
      },
      wanted,
      value,
    );

  return { value, loading: !!pending, change };
}
