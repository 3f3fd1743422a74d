import type { ApiError } from '@/models/ApiError';
import type { ForumComment } from '@/models/ForumComment';
import type { ForumThread } from '@/models/ForumThread';
import type { CommentsVersion } from '@/services/forum/commentApis';
import { getCommentsService, getSubCommentsService } from '@/services/forum/commentServices';
import { unusableAnswer } from '@/services/unusableAnswer';
import { showToastEx } from '@/utils/showToastEx';

import {
  changeComment,
  changeRow,
  type CommentRow,
  holds,
  isSameId,
  mergePage,
  removeComment,
  toRow,
  withoutHeld,
} from './commentRows';

const PAGE_SIZE = 10;

type PageKind = 'FIRST' | 'OLDER' | 'NEWER';

export interface CommentTreeState {
  /** Missing until the first page has arrived. */
  rows?: CommentRow[];
  /** How many comments are newer than the newest page. */
  newerCommentNumber: number;
  hasOlder: boolean;
  /** The pages on their way: the newest, and the next in each direction. */
  loading: PageKind[];
  /** Why the last page failed. */
  error?: ApiError;
  /** What the composer answers or edits, never both. */
  replyTo?: ForumComment;
  editting?: ForumComment;
}

interface Source {
  threadId: number;
  type: CommentsVersion;
  /** The comment at which the thread opens. */
  anchorId?: number;
}

export type CommentTree = ReturnType<typeof createCommentTree>;

const emptyState: CommentTreeState = { loading: [], newerCommentNumber: 0, hasOlder: false };

/** Only the first version counts the named reply itself. */
const repliesBefore = (reply: ForumComment | undefined, type: CommentsVersion) => ({
  replyCommentId: reply?.id,
  offset: type === 'v1' && reply ? 1 : 0,
});

/** The comments of one open thread, ordinary or anonymous, and the requests that load them. */
export function createCommentTree() {
  let state = emptyState;
  /** Replaced whenever the list is cleared, so that responses from before are dropped. */
  let source: Source | undefined;
  /** The newest comment that came with a page: live ones may follow a gap. */
  let newestPagedId: number | undefined;
  const listeners = new Set<() => void>();

  function setState(next: CommentTreeState) {
    state = next;
    listeners.forEach(listener => listener());
  }
  const update = (changes: Partial<CommentTreeState>) => setState({ ...state, ...changes });

  const comments = () => state.rows?.map(({ comment }) => comment) ?? [];
  const updateRow = (id: number, change: (row: CommentRow) => CommentRow) =>
    update({ rows: changeRow(state.rows ?? [], id, change) });

  /** Resolves with nothing if the page failed, is stale or is on its way already. */
  async function fetchPage(
    kind: PageKind,
    query: { limit: number; offset: number; loadType: 'OLDER' | 'NEWER'; commentId?: number },
  ) {
    const requested = source;
    if (!requested || state.loading.includes(kind)) {
      return;
    }
    const { threadId, type } = requested;
    const end = (changes?: Partial<CommentTreeState>) =>
      update({ loading: state.loading.filter(other => other !== kind), ...changes });
    update({ loading: [...state.loading, kind], error: undefined });
    try {
      const { dataArray, data, pageable } = await getCommentsService({ threadId, type, ...query });
      if (requested === source) {
        end();
        return {
          page: dataArray ?? [],
          newer: data?.newerCommentNumber ?? 0,
          hasOlder: pageable?.last === false,
          type,
        };
      }
    } catch (error) {
      if (requested === source) {
        end({ error: error as ApiError });
      }
    }
  }

  /** Adds the newest page, or the comment at which the thread opens. */
  async function loadFirst(): Promise<void> {
    const commentId = source?.anchorId;
    const answer = await fetchPage('FIRST', {
      limit: commentId ? 1 : PAGE_SIZE,
      offset: 0,
      loadType: 'OLDER',
      commentId,
    });
    if (answer && commentId && !answer.page.length) {
      showToastEx('Bình luận không còn tồn tại');
      await loadNewest();
    } else if (answer) {
      newestPagedId = answer.page[0]?.id;
      addOlder(answer);
      update({ newerCommentNumber: answer.newer });
    }
  }

  async function loadNewest() {
    if (source) {
      source.anchorId = undefined;
      await loadFirst();
    }
  }

  function addOlder({ page, hasOlder, type }: { page: ForumComment[]; hasOlder: boolean; type: CommentsVersion }) {
    const rows = state.rows ?? [];
    update({ rows: mergePage(rows, [...page].reverse(), rows.length, type), hasOlder });
  }

  async function loadNewer(): Promise<void> {
    const answer = await fetchPage('NEWER', {
      limit: PAGE_SIZE,
      offset: 0,
      loadType: 'NEWER',
      commentId: newestPagedId,
    });
    if (!answer) {
      return;
    }
    const { page, newer, type } = answer;
    const rows = state.rows ?? [];
    const anchor = rows.findIndex(({ comment }) => isSameId(comment.id, newestPagedId));
    const merged = mergePage(rows, page, anchor < 0 ? rows.length : anchor, type);
    newestPagedId = page.at(-1)?.id ?? newestPagedId;
    update({ rows: merged, newerCommentNumber: newer });
    if (merged.length === rows.length && page.length && newer) {
      // All of them had arrived live.
      await loadNewer();
    }
  }

  function clear() {
    source = undefined;
    newestPagedId = undefined;
    setState({ ...emptyState, replyTo: state.replyTo, editting: state.editting });
  }

  return {
    getState: () => state,
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },

    /** Forgets the comments, and drops the responses still to come. */
    clear,
    /** Starts the list afresh, at the comment `anchorId` if given. */
    open({ id, isZrk }: ForumThread, anchorId?: number) {
      clear();
      source = { threadId: id, type: isZrk ? 'v2' : 'v1', anchorId };
      loadFirst();
    },
    async loadOlder() {
      const last = state.rows?.at(-1)?.comment;
      if (!last) {
        // The user has deleted all that had been loaded.
        await loadNewest();
      } else if (state.hasOlder) {
        const answer = await fetchPage('OLDER', { limit: PAGE_SIZE, offset: 1, loadType: 'OLDER', commentId: last.id });
        if (answer) {
          addOlder(answer);
        }
      }
    },
    /** Loads what is newer than the newest page, or repeats a first page that failed or was empty. */
    loadNewer: () => (newestPagedId ? loadNewer() : loadFirst()),

    async loadReplies(parentId: number) {
      const requested = source;
      const row = state.rows?.find(({ comment }) => isSameId(comment.id, parentId));
      if (!requested || !row || row.loadingReplies) {
        return;
      }
      const { type } = requested;
      updateRow(parentId, held => ({ ...held, loadingReplies: true }));
      const page = await getSubCommentsService({
        commentId: parentId,
        ...repliesBefore(row.replies.at(-1), type),
        type,
        limit: PAGE_SIZE,
        loadType: 'OLDER',
      }).then(
        ({ dataArray }) => dataArray ?? [],
        () => undefined,
      );
      if (requested !== source) {
        return;
      }
      updateRow(parentId, held => {
        const added = withoutHeld(page ?? [], held.replies);
        const remaining = page && page.length < PAGE_SIZE ? 0 : Math.max(held.remaining - added.length, 0);
        return { ...held, replies: [...held.replies, ...added], remaining, loadingReplies: false };
      });
    },

    /** Loads a comment or reply as the backend holds it now. */
    async fetch({ id, parentCommentId }: ForumComment): Promise<ForumComment> {
      const { threadId = 0, type = 'v1' } = source ?? {};
      const query = { type, limit: 1, offset: 0, loadType: 'OLDER' } as const;
      const replies = state.rows?.find(({ comment }) => isSameId(comment.id, parentCommentId))?.replies ?? [];
      const newerReply = replies[replies.findIndex(reply => isSameId(reply.id, id)) - 1];
      const { dataArray } = await (parentCommentId
        ? getSubCommentsService({ ...query, ...repliesBefore(newerReply, type), commentId: parentCommentId })
        : getCommentsService({ ...query, threadId, commentId: id }));
      const found = dataArray?.find(comment => isSameId(comment.id, id));
      if (!found) {
        throw unusableAnswer();
      }
      return found;
    },

    /** Returns false if the comment is held already. */
    addComment(comment: ForumComment): boolean {
      if (holds(comments(), comment)) {
        return false;
      }
      update({ rows: [toRow(comment, source?.type ?? 'v1'), ...(state.rows ?? [])] });
      return true;
    },
    addReply(reply: ForumComment) {
      const { parentCommentId } = reply;
      update({
        rows: state.rows?.map(row =>
          isSameId(row.comment.id, parentCommentId) && !holds(row.replies, reply)
            ? { ...row, replies: [reply, ...row.replies] }
            : row,
        ),
      });
    },
    /** Changes some fields of a comment or reply, wherever it stands. */
    change: (id: number | string, fields: Partial<ForumComment>) =>
      update({ rows: state.rows && changeComment(state.rows, id, comment => ({ ...comment, ...fields })) }),
    replace: (edited: ForumComment) =>
      update({ rows: state.rows && changeComment(state.rows, edited.id, () => edited) }),
    /** Removes a comment or reply. */
    remove(id: number | string) {
      const { rows = [], replyTo } = state;
      if (isSameId(newestPagedId, id)) {
        newestPagedId = rows[rows.findIndex(({ comment }) => isSameId(comment.id, id)) + 1]?.comment.id;
      }
      update({
        rows: state.rows && removeComment(state.rows, id),
        replyTo: isSameId(replyTo?.id, id) ? undefined : replyTo,
      });
    },
    setTarget: ({ replyTo, editting }: Pick<CommentTreeState, 'replyTo' | 'editting'>) => update({ replyTo, editting }),
  };
}
