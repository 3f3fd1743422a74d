/*
 * Holds what the comment list and the composer share and provides it through CommentsContext.
 * useComments owns the threads; this component adds the reply target, the scrolling, the options
 * sheet and the events that tell other screens that the comments changed. A sent draft goes to the
 * backend through addSendQueue, and its result is then placed in the list by addSentComment.
 */
import { useMemo, useRef, useState } from 'react';

import type { PagedListRef } from '@/components/lists/PagedList';
import { ActionSheet, type ActionSheetRef } from '@/components/sheets/ActionSheet';
import { useDebouncedCallback } from '@/hooks/timing/useDebouncedCallback';
import type { ProductCommentModel } from '@/models/ProductCommentModel';
import type { RouteParams } from '@/models/routes';
import { AppSpaces } from '@/theme/sizes';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';

import { type CommentOption, CommentsContext, type CommentsContextValue } from '../parts/CommentsContext';

import { CommentInput } from './CommentInput';
import { ParentCommentsList } from './ParentCommentsList';
import { sendComment } from './sendComment';
import { useComments } from './useComments';

const KEYBOARD_OPENING_MS = 300;
const REPLY_LAYOUT_MS = 150;

const options = [
  { key: 'DELETE', title: 'Xoá bình luận', icon: 'delete' },
  { key: 'COPY', title: 'Copy nội dung', icon: 'copy' },
] as const;

export function CommentsSection({ productId, sellerId }: RouteParams['ViewComments']) {
  const { threads, loadReplies, fetchComment, addNewComment, addNewReply, updateComment } = useComments(productId);
  const [replyTo, setReplyTo] = useState<ProductCommentModel>();
  const list = useRef<PagedListRef>(null);
  const optionsSheet = useRef<ActionSheetRef>(null);
  // The handler of the row that last opened the options. A ref is enough, since nothing drawn
  // depends on it.
  const onOption = useRef<(option: CommentOption) => void>(undefined);

  // Waits for the keyboard, which opens when choosing a target focuses the composer. Rows are
  // looked up by their id as a string.
  const revealTarget = useDebouncedCallback(
    (id: number) => list.current?.scrollToRow(String(id), 0),
    KEYBOARD_OPENING_MS,
  );
  const revealReply = useDebouncedCallback((id: number) => list.current?.scrollToRow(String(id), 1), REPLY_LAYOUT_MS);

  // Memoised so that consumers aren't rendered again by renders that change none of the
  // dependencies.
  const context = useMemo(
    (): CommentsContextValue => ({
      productId,
      ownerProductId: sellerId,
      replyTo,
      loadReplies,
      fetchComment,
      // The inner call reaches the function from useComments, not this method, because a shorthand
      // method doesn't bind its own name.
      updateComment(comment, fields) {
        updateComment(comment, fields);
        emitter.emit(AppEvents.PRODUCT_COMMENTS_CHANGED, productId);
      },
      setReplyTo(comment) {
        // A copy, so that choosing the same comment again focuses the composer again.
        setReplyTo(comment && { ...comment });
        // Undefined cancels the reply and scrolls nowhere.
        if (comment) {
          revealTarget(comment.id);
        }
      },
      async addSendQueue(draft) {
        try {
          // The await matters: without it, finally would emit before the request had finished. A
          // failure still reaches the caller.
          return await sendComment(productId, draft);
        } finally {
          // Also after a failure: only the response may have been lost.
          emitter.emit(AppEvents.PRODUCT_COMMENTS_CHANGED, productId);
        }
      },
      // A reply goes under its target and is revealed after a delay that leaves time for layout; a
      // new comment scrolls the list to the top.
      addSentComment(comment, target) {
        if (target) {
          addNewReply(target.id, comment);
          revealReply(target.id);
        } else {
          addNewComment(comment);
          list.current?.scrollToTop();
        }
      },
      showOptionAComment(handler) {
        // Stored before the sheet opens, so a selection finds the handler of the row that asked.
        onOption.current = handler;
        optionsSheet.current?.open();
      },
    }),
    [
      productId,
      sellerId,
      replyTo,
      loadReplies,
      fetchComment,
      updateComment,
      addNewComment,
      addNewReply,
      revealTarget,
      revealReply,
    ],
  );

  return (
    <CommentsContext value={context}>
      <ParentCommentsList ref={list} threads={threads} />
      <CommentInput />
      <ActionSheet
        ref={optionsSheet}
        closeOnPressMask={false}
        rowHeight={AppSpaces.S56}
        rows={options}
        title="Tuỳ chọn bình luận"
        onSelection={option => onOption.current?.(option)}
      />
    </CommentsContext>
  );
}
