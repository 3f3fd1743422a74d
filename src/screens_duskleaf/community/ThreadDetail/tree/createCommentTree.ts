import { type ApiError, isRejected } from '@/models/ApiError';
import type { ForumComment } from '@/models/ForumComment';
import type { ForumThread } from '@/models/ForumThread';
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
  withoutHeld,
} from './commentRows';
import { type CommentPage, type CommentSource, createCommentSource, PAGE_SIZE } from './commentSource';

type PageKind = 'FIRST' | 'OLDER' | 'NEWER';

export interface CommentTreeState {
  /** Missing until the first page has arrived. */
  rows?: CommentRow[];
  /** How many comments are newer than the newest page. */
  newerCommentNumber: number;
  hasOlder: boolean;
  /** The pages on their way. */
  loading: PageKind[];
  /** Why the last page failed. */
  error?: ApiError;
  /** What the composer answers or edits, never both. */
  replyTo?: ForumComment;
  editting?: ForumComment;
}

export type CommentTree = ReturnType<typeof createCommentTree>;

const emptyState: CommentTreeState = { loading: [], newerCommentNumber: 0, hasOlder: false };

/** Holds the comments of one open thread, and loads them in both directions. */
export function createCommentTree() {
  let state = emptyState;
  /** Replaced whenever the list is cleared, so that responses from before are dropped. */
  let source: CommentSource | undefined;
  /** The comment at which the thread opens. */
  let anchorId: number | undefined;
  /** The newest comment that came with a page: live ones may follow a gap. */
  let newestPagedId: number | undefined;
  const listeners = new Set<() => void>();

  function update(changes: Partial<CommentTreeState>) {
    state = { ...state, ...changes };
    listeners.forEach(listener => listener());
  }
  const rowOf = (id?: number | null) => state.rows?.find(({ comment }) => isSameId(comment.id, id));

  /** Resolves with nothing if the page failed, is stale or is on its way already. A quiet one doesn't show its failure. */
  async function loadPage(kind: PageKind, request: (source: CommentSource) => Promise<CommentPage>, isQuiet = false) {
    const requested = source;
    if (!requested || state.loading.includes(kind)) {
      return;
    }
    const { error: lastError } = state;
    update({ loading: [...state.loading, kind], error: undefined });
    let page: CommentPage | undefined;
    let error: ApiError | undefined;
    try {
      page = await request(requested);
    } catch (failure) {
      error = isQuiet ? lastError : (failure as ApiError);
    }
    if (requested === source) {
      update({ loading: state.loading.filter(other => other !== kind), error: error ?? state.error });
      return page;
    }
  }

  /** Loads the newest page, or the comment at which the thread opens. */
  async function loadFirst(isQuiet = false): Promise<void> {
    const request = ({ getNewest, getOne }: CommentSource) => (anchorId ? getOne(anchorId) : getNewest());
    const page = await loadPage('FIRST', request, isQuiet);
    if (page && anchorId && !page.rows.length) {
      showToastEx('Bình luận không còn tồn tại');
      await loadNewest();
    } else if (page) {
      newestPagedId = page.rows[0]?.comment.id;
      addOlder(page);
      update({ newerCommentNumber: page.newerCommentNumber });
    }
  }

  async function loadNewest() {
    anchorId = undefined;
    await loadFirst();
  }

  function addOlder({ rows: older, hasOlder }: CommentPage) {
    const rows = state.rows ?? [];
    update({ rows: mergePage(rows, older, rows.length), hasOlder });
  }

  async function loadNewerThan(commentId: number, isQuiet = false): Promise<void> {
    const page = await loadPage('NEWER', ({ getNewerThan }) => getNewerThan(commentId), isQuiet);
    if (!page) {
      return;
    }
    const rows = state.rows ?? [];
    const anchor = rows.findIndex(({ comment }) => isSameId(comment.id, newestPagedId));
    const merged = mergePage(rows, page.rows, anchor < 0 ? rows.length : anchor);
    update({ rows: merged, newerCommentNumber: page.newerCommentNumber });

    const newest = page.rows[0]?.comment.id;
    newestPagedId = newest ?? newestPagedId;
    const hadAllArrivedLive = merged.length === rows.length;
    if (newest && hadAllArrivedLive && page.newerCommentNumber) {
      await loadNewerThan(newest, isQuiet);
    }
  }

  /** Forgets the comments, and drops the responses still to come. */
  function clear() {
    source = undefined;
    newestPagedId = undefined;
    // What the composer answers or edits stays.
    update({ ...emptyState, rows: undefined, error: undefined });
  }

  return {
    getState: () => state,
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },

    clear,
    /** Starts the list afresh, at the comment `openAt` if given. */
    open(thread: ForumThread, openAt?: number) {
      clear();
      source = createCommentSource(thread);
      anchorId = openAt;
      loadFirst();
    },
    async loadOlder() {
      const last = state.rows?.at(-1)?.comment;
      if (!last) {
        // The user has deleted all that had been loaded.
        await loadNewest();
      } else if (state.hasOlder) {
        const page = await loadPage('OLDER', ({ getOlderThan }) => getOlderThan(last.id));
        if (page) {
          addOlder(page);
        }
      }
    },
    /** Loads what is newer than the newest page, or repeats a first page that failed or was empty. */
    loadNewer: (isQuiet = false) => (newestPagedId ? loadNewerThan(newestPagedId, isQuiet) : loadFirst(isQuiet)),

    /** Asks for the first page again if it got no answer. */
    repeatLost() {
      if (!newestPagedId && state.error && !isRejected(state.error)) {
        loadFirst();
      }
    },

    /** Loads the next older replies to a comment. */
    async loadReplies(parentId: number) {
      const requested = source;
      const row = rowOf(parentId);
      if (!requested || !row || row.loadingReplies) {
        return;
      }
      const updateRow = (change: (held: CommentRow) => Partial<CommentRow>) =>
        update({ rows: changeRow(state.rows ?? [], parentId, held => ({ ...held, ...change(held) })) });

      updateRow(() => ({ loadingReplies: true }));
      const page = await requested.getReplies(parentId, row.replies.at(-1)).catch(() => undefined);
      if (requested !== source) {
        return;
      }
      updateRow(({ replies, remaining }) => {
        const added = withoutHeld(page ?? [], replies);
        const isLast = page && page.length < PAGE_SIZE;
        return {
          replies: [...replies, ...added],
          remaining: isLast ? 0 : Math.max(remaining - added.length, 0),
          loadingReplies: false,
        };
      });
    },

    /** Loads a comment or reply as the backend holds it now. */
    async fetch({ id, parentCommentId }: ForumComment): Promise<ForumComment> {
      const replies = rowOf(parentCommentId)?.replies ?? [];
      const nextNewer = replies[replies.findIndex(reply => isSameId(reply.id, id)) - 1];
      const comments = parentCommentId
        ? await source?.getReplies(parentCommentId, nextNewer, 1)
        : (await source?.getOne(id))?.rows.map(({ comment }) => comment);
      const found = comments?.find(comment => isSameId(comment.id, id));
      if (!found) {
        throw unusableAnswer();
      }
      return found;
    },

    /** Returns false if the comment is held already. */
    addComment(comment: ForumComment): boolean {
      if (rowOf(comment.id)) {
        return false;
      }
      update({ rows: [{ comment, replies: [], remaining: 0 }, ...(state.rows ?? [])] });
      return true;
    },
    addReply(reply: ForumComment) {
      update({
        rows: state.rows?.map(row =>
          isSameId(row.comment.id, reply.parentCommentId) && !holds(row.replies, reply)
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
