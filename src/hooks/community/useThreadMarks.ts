/*
 * Hooks for a thread's like, vote, bookmark and mute. Each takes its initial mark from the
 * thread's record through `markOf`, and gets `loadMark` to read the same mark from a newly fetched
 * record. Like and vote go through `useLike` and `useVote`, while bookmark and mute use
 * `useToggle` directly.
 */
import { useToggle } from '@/hooks/requests/useToggle';
import type { ApiError } from '@/models/ApiError';
import type { ForumThread } from '@/models/ForumThread';
import {
  downVoteThreadService,
  getAThreadService,
  likeUnLikeThreadService,
  muteAThreadService,
  saveUnSaveThreadService,
  upVoteThreadService,
} from '@/services/forum/forumServices';
import { unusableAnswer } from '@/services/unusableAnswer';
import { logEvent } from '@/utils/analytics';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';
import { InfoAlert } from '@/utils/functional/alerts';

import { markOf } from './threadMarks';
import { useLike, useVote } from './useMarks';

/**
 * Fields may be missing: `markOf` then falls back to false, 0 or 'NONE', and the hooks use 0 as
 * the id.
 */
type Thread = Partial<ForumThread>;

interface MarkOptions {
  /** With false, the mark changes only after the response. */
  optimistic?: boolean;
}

/** What the backend holds about a thread. */
const loadMark = async <Kind extends keyof typeof markOf>(kind: Kind, threadId: number) => {
  const { data } = await getAThreadService(threadId);
  // `markOf` destructures the record, so without one the load has to fail here, with an error that
  // callers can handle as a failed request.
  if (!data) {
    throw unusableAnswer();
  }
  return markOf[kind](data);
};

/**
 * `||` also replaces an empty message with the general text.
 */
export const alertMarkFailure = ({ message }: ApiError) =>
  InfoAlert('Lỗi', message || 'Xảy ra lỗi khi đăng ký. Vui lòng thử lại.');

export const useThreadLike = (thread: Thread, showFailure?: (error: ApiError) => void) =>
  useLike({
    kind: 'threadLike',
    id: thread.id ?? 0,
    initial: markOf.threadLike(thread),
    send: likeUnLikeThreadService,
    load: () => loadMark('threadLike', thread.id ?? 0),
    showFailure,
  });

export function useThreadVote(thread: Thread, { optimistic }: MarkOptions = {}) {
  const { upVote, downVote, ...mark } = useVote({
    kind: 'threadVote',
    id: thread.id ?? 0,
    initial: markOf.threadVote(thread),
    sendUp: upVoteThreadService,
    sendDown: downVoteThreadService,
    load: () => loadMark('threadVote', thread.id ?? 0),
    optimistic,
  });
  return {
    ...mark,
    // Logs each press before passing it on, including one that takes the vote back.
    upVote() {
      logEvent({ name: 'click_up_vote_forum' });
      upVote();
    },
    downVote() {
      logEvent({ name: 'click_down_vote_forum' });
      downVote();
    },
  };
}

/** A thread's bookmark. */
export function useThreadSave(thread: Thread, { optimistic }: MarkOptions = {}) {
  const { id = 0 } = thread;
  const { value, loading, change } = useToggle({
    kind: 'threadSave',
    id,
    initial: markOf.threadSave(thread),
    // The request carries only the id, not the wanted value.
    send: () => saveUnSaveThreadService(id),
    load: () => loadMark('threadSave', id),
    optimistic,
    // The event carries the response's bookmark count, or 0 if it has none. Nothing is emitted
    // without a response.
    onSuccess: (_, response) =>
      response && emitter.emit(AppEvents.SAVE_THREAD_UPDATE, response.data?.saveThreadNumber ?? 0),
    showFailure: alertMarkFailure,
  });
  return { isSaved: value, saving: loading, toggleSave: () => void change(!value) };
}

/** Whether an anonymous thread's notifications are muted. */
export function useThreadMute(thread: Thread) {
  const { id = 0 } = thread;
  const { value, change } = useToggle({
    kind: 'threadMute',
    id,
    initial: markOf.threadMute(thread),
    send: () => muteAThreadService(id),
    load: () => loadMark('threadMute', id),
    // The backend's answer wins over what was sent: after sending true, a `mute` of false gives
    // false. Only a null or missing one keeps the sent value.
    readValue: ({ data }, sent) => data?.mute ?? sent,
    optimistic: false,
  });
  return { isMute: value, toggleMute: () => void change(!value) };
}
