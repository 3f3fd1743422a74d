import type { ForumComment } from '@/models/ForumComment';
import type { ForumThread } from '@/models/ForumThread';
import type { CommentsVersion } from '@/services/forum/commentApis';
import { getCommentsService, getSubCommentsService } from '@/services/forum/commentServices';

import { type CommentRow, toRow } from './commentRows';

export const PAGE_SIZE = 10;

export interface CommentPage {
  /** Newest first. */
  rows: CommentRow[];
  /** How many comments are newer than this page. */
  newerCommentNumber: number;
  hasOlder: boolean;
}

interface PageQuery {
  limit: number;
  offset: number;
  loadType: 'OLDER' | 'NEWER';
  commentId?: number;
}

export type CommentSource = ReturnType<typeof createCommentSource>;

/** Requests the comments of one thread. An anonymous thread has endpoints of its own, called the second version. */
export function createCommentSource({ id: threadId, isZrk }: Pick<ForumThread, 'id' | 'isZrk'>) {
  const type: CommentsVersion = isZrk ? 'v2' : 'v1';

  async function getPage(query: PageQuery): Promise<CommentPage> {
    const { dataArray, data, pageable } = await getCommentsService({ threadId, type, ...query });
    const rows = (dataArray ?? []).map(comment => toRow(comment, type));
    return {
      rows: query.loadType === 'NEWER' ? rows.reverse() : rows,
      newerCommentNumber: data?.newerCommentNumber ?? 0,
      hasOlder: pageable?.last === false,
    };
  }

  return {
    getNewest: () => getPage({ limit: PAGE_SIZE, offset: 0, loadType: 'OLDER' }),
    /** A page with this comment alone, or an empty one if it has been deleted. */
    getOne: (commentId: number) => getPage({ limit: 1, offset: 0, loadType: 'OLDER', commentId }),
    getOlderThan: (commentId: number) => getPage({ limit: PAGE_SIZE, offset: 1, loadType: 'OLDER', commentId }),
    getNewerThan: (commentId: number) => getPage({ limit: PAGE_SIZE, offset: 0, loadType: 'NEWER', commentId }),

    /** The replies that are older than the given one, or else the newest, newest first. */
    async getReplies(commentId: number, olderThan?: ForumComment, limit = PAGE_SIZE): Promise<ForumComment[]> {
      // Only the first version counts the named reply itself.
      const offset = olderThan && type === 'v1' ? 1 : 0;
      const query = { commentId, replyCommentId: olderThan?.id, offset, limit, loadType: 'OLDER' } as const;
      const { dataArray } = await getSubCommentsService({ type, ...query });
      return dataArray ?? [];
    },
  };
}
