/*
 * Keeps the thread and its load error as state, and steers the comment tree along with them. A
 * load clears the tree, asks for the thread and opens the tree only when the thread has arrived,
 * because the tree builds its comment source from it. The token in `latestRequest` ties this
 * together: while it is set a load is running, and an answer counts only if its own token is still
 * there. A group event during a load starts the load again instead of trusting the answer on its
 * way.
 */
import { useEffect, useRef, useState } from 'react';

import { hasHiddenReason } from '@/components/feedback/hasHiddenReason';
import { withThreadMarks } from '@/hooks/community/threadMarks';
import { useCurrentLocale } from '@/hooks/locale/useCurrentLocale';
import { useAppEvent } from '@/hooks/navigation/useAppEvent';
import { useReopened } from '@/hooks/navigation/useReopened';
import { type ApiError, isNotFound, isRejected } from '@/models/ApiError';
import type { ForumThread } from '@/models/ForumThread';
import { useEffectEvent } from '@/platform/react/useEffectEvent';
import { useLatestCallback } from '@/platform/react/useLatestCallback';
import { getAThreadService } from '@/services/forum/forumServices';
import { unusableAnswer } from '@/services/unusableAnswer';
import { AppEvents } from '@/utils/AppEvents';
import { alertAccountFailure, isAccountMissing } from '@/utils/functional/alerts';

import { useGroupChange } from '../parts/useGroupChange';

import type { CommentTree } from './tree/createCommentTree';

const loadThread = withThreadMarks(getAThreadService);

interface ThreadRecordOptions {
  id: number;
  /** The comment at which the thread opens. */
  commentId?: number;
  previewInfo?: ForumThread;
  tree: CommentTree;
}

/** Loads the thread and then its comments, again whenever the district changes. */
export function useThreadRecord({ id, commentId, previewInfo, tree }: ThreadRecordOptions) {
  const locale = useCurrentLocale();
  const [thread, setThread] = useState(previewInfo);
  const [error, setError] = useState<ApiError>();
  const latestRequest = useRef<object>(undefined);

  // A thread that wasn't found is hidden; after other failures the preview or the earlier thread
  // stays in state beside the error.
  const fail = (failure: ApiError) => {
    setError(failure);
    if (isNotFound(failure)) {
      // It may have been deleted while it, or its preview, was shown.
      setThread(undefined);
    } else if (isAccountMissing(failure) || hasHiddenReason(failure)) {
      alertAccountFailure(failure);
    }
  };

  const load = useLatestCallback(async () => {
    // A new object equals no other, so when two loads overlap, the first finds the second's token
    // here and drops its own answer or failure.
    const request = (latestRequest.current = {});
    const isCurrent = () => latestRequest.current === request;
    tree.clear();
    setError(undefined);
    try {
      const { data } = await loadThread(id, locale?.lat, locale?.lng);
      if (!data) {
        throw unusableAnswer();
      }
      if (isCurrent()) {
        setThread(data);
        tree.open(data, commentId);
      }
    } catch (failure) {
      if (isCurrent()) {
        fail(failure as ApiError);
      }
    }
    // Only the owner may clear the token: if an outdated load did, the answer of the newer one
    // would be dropped too.
    if (isCurrent()) {
      latestRequest.current = undefined;
    }
  });

  const reload = useEffectEvent(load);
  useEffect(() => {
    reload();
    // Makes a load still running count as outdated, both on unmounting and before the load for
    // another locale.
    return () => {
      latestRequest.current = undefined;
    };
  }, [locale]);
  useAppEvent(AppEvents.THREAD_DETAIL_RELOAD, load);
  useReopened(load);
  // A rejection isn't retried on reconnecting. If the thread itself has no such error, the tree
  // may still have to repeat its first page.
  useAppEvent(AppEvents.CONNECTION_RETURNED, () => (error && !isRejected(error) ? load() : tree.repeatLost()));

  // Without a thread the fields are dropped, so no partial thread comes into being.
  const changeThread = useLatestCallback((fields: Partial<ForumThread>) =>
    setThread(current => current && { ...current, ...fields }),
  );
  const countComments = useLatestCallback((difference: 1 | -1) => {
    // An anonymous thread's count arrives live.
    if (thread?.isZrk) {
      return;
    }
    if (latestRequest.current || tree.getState().loading.includes('FIRST')) {
      // The thread may have been counted before or after the change.
      void load();
    } else {
      // With 7 comments a deletion gives 6; a missing number counts as 0, so a new comment gives
      // 1.
      changeThread({ comments: (thread?.comments ?? 0) + difference });
    }
  });
  useGroupChange(thread?.groupId, ({ isMember }) => changeThread({ isMember }));
  // A response still to come may be from before the change.
  const repeatRunning = () => void (latestRequest.current && load());
  useAppEvent(AppEvents.GROUP_UPDATE, repeatRunning);
  useAppEvent(AppEvents.GROUP_DELETE, repeatRunning);

  return { thread, changeThread, countComments, error, load };
}
