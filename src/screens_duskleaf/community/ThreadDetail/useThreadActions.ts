/*
 * Carries out what the user does with a comment by passing it to the comment tree, the composer
 * and the list. A new comment or reply goes into the tree first and any scrolling follows after a
 * delay, while starting an answer or an edit scrolls at once. `countComments` hears of top-level
 * comments only, so replies leave the thread's number alone.
 */
import { useMemo, useRef } from 'react';

import type { PagedListRef } from '@/components/lists/PagedList';
import { useDebouncedCallback } from '@/hooks/timing/useDebouncedCallback';
import type { ForumComment } from '@/models/ForumComment';
import { showToastEx } from '@/utils/showToastEx';

import type { CommentComposerRef } from './components/Composer/CommentComposer';
import { isSubComment } from './tree/commentRows';
import type { CommentTree } from './tree/createCommentTree';

const SCROLL_DELAY_MS = 250;

interface ThreadActionsOptions {
  tree: CommentTree;
  /** Must be stable. */
  countComments: (difference: 1 | -1) => void;
}

/** What the comments and the composer can do to their thread, all of it stable, and the refs that this needs. */
export function useThreadActions({ tree, countComments }: ThreadActionsOptions) {
  const list = useRef<PagedListRef>(null);
  const composer = useRef<CommentComposerRef>(null);
  // Does nothing if the list is gone by the time the delay ends.
  const scrollSoon = useDebouncedCallback((id: number) => list.current?.scrollToRow(id, 0), SCROLL_DELAY_MS);

  // The object stays the same until a dependency changes. `useThreadRoom` takes `addAComment` as
  // an effect dependency, so a new identity would make it leave and rejoin its room.
  const actions = useMemo(
    () => ({
      addAComment(comment: ForumComment) {
        if (isSubComment(comment)) {
          tree.addReply(comment);
          // Rows stand for top-level comments, so a reply to comment 12 scrolls to row 12.
          scrollSoon(Number(comment.parentCommentId));
          return;
        }
        if (tree.addComment(comment)) {
          countComments(1);
        } else {
          // `addComment` refuses only when a row has this id already, so there is at least one row
          // to scroll to.
          scrollSoon(tree.getState().rows![0]!.comment.id);
        }
      },
      removeAComment(comment: ForumComment) {
        composer.current?.forget(comment);
        tree.remove(comment.id);
        if (!isSubComment(comment)) {
          countComments(-1);
        }
      },
      updateAComment(comment: ForumComment) {
        tree.replace(comment);
        if (isSubComment(comment)) {
          scrollSoon(Number(comment.parentCommentId));
        }
      },
      setReplyTo(comment: ForumComment) {
        composer.current?.answer(comment);
        list.current?.scrollToRow(comment.id, 0);
      },
      setEditting(comment: ForumComment) {
        composer.current?.edit(comment);
        list.current?.scrollToRow(comment.id, 0);
      },
      joinGroupSuccess: () => showToastEx('Tham gia hội thành công!'),
    }),
    [tree, countComments, scrollSoon],
  );

  return { actions, list, composer };
}
