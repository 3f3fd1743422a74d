// Rows and replies are newest first.
import type { ForumComment } from '@/models/ForumComment';
import type { CommentsVersion } from '@/services/forum/commentApis';

/** A comment on the thread, with the replies that are shown under it. */
export interface CommentRow {
  comment: ForumComment;
  replies: ForumComment[];
  /** How many older replies the backend still has. */
  remaining: number;
  loadingReplies?: boolean;
}

type Id = number | string;
export const isSameId = (a?: Id | null, b?: Id | null) => a != null && String(a) === String(b);

/** Replies alone have this key, even if it is null. */
export const isSubComment = (comment: ForumComment) => 'parentCommentId' in comment;

/** An ordinary thread sends the newest reply with its comment, an anonymous one only their number. */
export function toRow(comment: ForumComment, type: CommentsVersion): CommentRow {
  const latest = type === 'v1' ? comment.lastReplyComment : undefined;
  const total = (type === 'v1' ? latest?.replyCommentNumber : comment.replyCommentNumber) ?? 0;
  const replies = latest ? [latest] : [];
  return { comment, replies, remaining: Math.max(total - replies.length, 0) };
}

export const holds = (list: ForumComment[], { id }: ForumComment) => list.some(held => isSameId(held.id, id));

/** The page's comments that aren't held, each once. */
export const withoutHeld = (page: ForumComment[], held: ForumComment[]) =>
  page.filter((comment, index) => !holds(held, comment) && !holds(page.slice(0, index), comment));

/**
 * Adds the missing rows of a page. They go above the row at `from`, or above the page's rows that are held already: live
 * comments may stand among them.
 */
export function mergePage(rows: CommentRow[], page: CommentRow[], from: number): CommentRow[] {
  const merged = [...rows];
  let position = from;
  for (const row of [...page].reverse()) {
    const held = merged.findIndex(({ comment }) => isSameId(comment.id, row.comment.id));
    if (held >= 0) {
      position = held;
    } else {
      merged.splice(position, 0, row);
    }
  }
  return merged;
}

export const findComment = (rows: CommentRow[] = [], id?: Id): ForumComment | undefined =>
  rows.flatMap(({ comment, replies }) => [comment, ...replies]).find(comment => isSameId(comment.id, id));

/** Changes one comment or reply; all other rows stay the same objects, so that only this one renders again. */
export const changeComment = (
  rows: CommentRow[],
  id: Id,
  change: (comment: ForumComment) => ForumComment,
): CommentRow[] =>
  rows.map(row => {
    if (isSameId(row.comment.id, id)) {
      return { ...row, comment: change(row.comment) };
    }
    return row.replies.some(reply => isSameId(reply.id, id))
      ? { ...row, replies: row.replies.map(reply => (isSameId(reply.id, id) ? change(reply) : reply)) }
      : row;
  });

export const removeComment = (rows: CommentRow[], id: Id): CommentRow[] =>
  rows
    .filter(({ comment }) => !isSameId(comment.id, id))
    .map(row =>
      row.replies.some(reply => isSameId(reply.id, id))
        ? { ...row, replies: row.replies.filter(reply => !isSameId(reply.id, id)) }
        : row,
    );

export const changeRow = (rows: CommentRow[], id: Id | null | undefined, change: (row: CommentRow) => CommentRow) =>
  rows.map(row => (isSameId(row.comment.id, id) ? change(row) : row));
