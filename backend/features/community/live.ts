/*
 * Turns changes to a thread into events for a live room that belongs to that thread. Deletions and
 * votes go out as one shared payload, while a new comment is rendered separately for each viewer.
 * Separate event names exist for top-level comments and replies, chosen by whether parentId is
 * set. Sockets enter the room through the JOIN_FORUM_THREAD handler in routes.ts.
 */
import type { ForumComment } from '@/models/ForumComment';

import type { Backend } from '../../core/backend';
import type { Person } from '../../core/db';
import type { Room } from '../../core/live';

import { commentRecord } from './comments';
import type { Thread, ThreadComment } from './records';
import { commentNumberOf, isAnonymous, scoreOf } from './threads';

/**
 * Must give the same name as the join handler in routes.ts, for example "thread:12"; otherwise
 * events go to a room that nobody has joined.
 */
const roomOf = ({ id }: Thread): Room => `thread:${id}`;

/** Sends the events of an anonymous thread to everybody who has it open; ordinary threads have none. */
export function toThread(backend: Backend, thread: Thread) {
  const { db, live } = backend;
  // Adds the thread's id to the payload and drops the event for an ordinary thread, so the callers
  // below need no check of their own.
  const send = (event: string, payload: object) => {
    if (isAnonymous(thread)) live.toRoom(roomOf(thread), event, { threadId: thread.id, ...payload });
  };

  return {
    commentAdded(comment: ThreadComment) {
      // This method bypasses send, so it has to repeat the check; returning here also spares an
      // ordinary thread the counting.
      if (!isAnonymous(thread)) return;
      const event = comment.parentId ? 'NEW_SUB_COMMENT' : 'NEW_PARENT_COMMENT';
      // Counted once per call rather than once per viewer. Store the comment before calling this
      // if the number is to include it.
      const comments = commentNumberOf(db, thread);
      // commentRecord takes the viewer, so one payload cannot serve the whole room. The comment
      // total is added for a top-level comment only; an event about a reply carries no `comments`
      // field.
      live.toEachInRoom(roomOf(thread), event, (viewer: Person): ForumComment & { threadId: number } => ({
        threadId: thread.id,
        ...commentRecord(backend, thread, comment, viewer),
        ...(!comment.parentId && { comments }),
      }));
    },
    // A reply's own id travels as `id` beside parentCommentId, whereas a top-level comment's
    // travels as `commentId`. The vote events use `commentId` in both cases.
    commentDeleted: ({ id, parentId }: ThreadComment) =>
      parentId
        ? send('DELETE_SUB_COMMENT', { parentCommentId: parentId, id })
        : send('DELETE_PARENT_COMMENT', { commentId: id }),
    commentVoted: (comment: ThreadComment) => {
      const { id: commentId, parentId } = comment;
      // Sends the resulting score rather than the change, so a client can replace its number
      // without knowing the earlier votes.
      const votes = scoreOf(comment);
      if (parentId) send('VOTE_SUB_COMMENT', { parentCommentId: parentId, commentId, votes });
      else send('VOTE_PARENT_COMMENT', { commentId, votes });
    },
    voted: () => send('VOTE_THREAD', { votes: scoreOf(thread) }),
  };
}
