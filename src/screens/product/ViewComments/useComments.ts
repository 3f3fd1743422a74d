/*
 * Keeps an item's top-level comments in a paged list, and the replies to a comment as a second
 * paged list inside its row. The nested list is driven by hand through the reducer of `replyList`,
 * and its state is written back with `threads.updateRow`. A comment's `parentCommentId` decides
 * which of the two levels is searched or changed.
 */
import { usePagedList } from '@/hooks/requests/usePagedList';
import type { ProductCommentModel } from '@/models/ProductCommentModel';
import { useLatestCallback } from '@/platform/react/useLatestCallback';
import { findInPages } from '@/services/findInPages';
import { getCommentsOfProductService, getSubCommentsOfProductService } from '@/services/product/productServices';
import type { Id } from '@/services/product/productTypes';
import { unusableAnswer } from '@/services/unusableAnswer';

import { commentList, type Replies, replyList } from './commentLists';

const LOOKUP_PAGE_SIZE = 10;

/** An item's comments and their replies, with the stable operations that change them. */
export function useComments(productId: Id) {
  const threads = usePagedList(commentList, { productId });

  const updateReplies = (commentId: Id, change: (replies: Replies) => Replies) =>
    threads.updateRow(String(commentId), thread => ({
      ...thread,
      replies: change(thread.replies ?? replyList.initState),
    }));

  const loadReplies = useLatestCallback(async (commentId: number) => {
    const { status, pageable } = threads.list.find(({ id }) => id === commentId)?.replies ?? replyList.initState;
    // Stops a second request while one is running, and further ones after the last page.
    if (status === 'REQUEST' || pageable.last) {
      return;
    }
    const request = { params: { commentId, limit: pageable.limit, offset: pageable.offset } };
    updateReplies(commentId, replies => replyList.reducer(replies, replyList.ListRequestAction(request)));
    const outcome = await replyList.fetchPage(request);
    // The outcome is applied to the replies as they are now, not to those read before the wait, so
    // a reply added meanwhile is not lost.
    updateReplies(commentId, replies => replyList.reducer(replies, outcome));
  });

  const fetchComment = useLatestCallback(async ({ id, parentCommentId }: ProductCommentModel) => {
    const parent = threads.list.find(thread => thread.id === parentCommentId);
    const siblings = parentCommentId ? (parent?.replies?.list ?? []) : threads.list;
    const getPage = (offset: number) => {
      const query = { limit: LOOKUP_PAGE_SIZE, offset, loadType: 'OLDER' } as const;
      return parentCommentId
        ? getSubCommentsOfProductService({ ...query, commentId: parentCommentId })
        : getCommentsOfProductService({ ...query, productId });
    };
    // Newer comments may have moved it down the list.
    const position = siblings.findIndex(sibling => sibling.id === id);
    // The search starts where the comment was last seen; an unknown position of -1 becomes 0. From
    // index 1 it reads offset 1, then 11.
    const found = await findInPages(getPage, comment => comment.id === id, Math.max(position, 0));
    if (!found) {
      throw unusableAnswer();
    }
    return found;
  });

  const addNewComment = useLatestCallback((comment: ProductCommentModel) => {
    // Filtering first keeps the comment from appearing twice if a page has already brought it.
    threads.editRows(rows => [comment, ...rows.filter(({ id }) => id !== comment.id)]);
    // A first page that was requested before the comment existed would replace it.
    if (threads.params?.offset === 0 && threads.status !== 'SUCCESS') {
      threads.refresh();
    }
  });

  const addNewReply = useLatestCallback((parentId: Id, reply: ProductCommentModel) =>
    threads.updateRow(String(parentId), thread => {
      const { replies = replyList.initState, replyCommentNumber = 0 } = thread;
      // A reply that a page has already brought is part of the total, so the thread stays as it
      // is. Otherwise the total and the list grow together, which keeps the number of unloaded
      // replies unchanged.
      return replies.list.some(({ id }) => id === reply.id)
        ? thread
        : {
            ...thread,
            replyCommentNumber: replyCommentNumber + 1,
            replies: replyList.withRows(replies, [reply, ...replies.list]),
          };
    }),
  );

  const updateComment = useLatestCallback(
    ({ id, parentCommentId }: ProductCommentModel, fields: Partial<ProductCommentModel>) => {
      const update = <Row extends ProductCommentModel>(row: Row) => (row.id === id ? { ...row, ...fields } : row);
      // Replies are not rows of `threads`, so they have to be changed inside their parent.
      if (parentCommentId) {
        updateReplies(parentCommentId, replies => ({ ...replies, list: replies.list.map(update) }));
      } else {
        threads.updateRow(String(id), update);
      }
    },
  );

  return { threads, loadReplies, fetchComment, addNewComment, addNewReply, updateComment };
}
