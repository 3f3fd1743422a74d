import { useEffect, useRef } from 'react';

import { storeThreadScore } from '@/hooks/community/threadMarks';
import type { ForumComment } from '@/models/ForumComment';
import type { ForumThread } from '@/models/ForumThread';
import { useLatestCallback } from '@/platform/react/useLatestCallback';
import type { Room } from '@/services/socket/rooms';
import { joinRoom, leaveRoom } from '@/services/socket/socketClient';

import { isSameId } from './tree/commentRows';
import type { CommentTree } from './tree/createCommentTree';

interface ThreadRoomOptions {
  thread?: ForumThread;
  tree: CommentTree;
  /** Must be stable, like `changeThread`. */
  addAComment: (comment: ForumComment) => void;
  changeThread: (fields: Partial<ForumThread>) => void;
}

/** Keeps an anonymous thread current while it is open, across reconnects. */
export function useThreadRoom({ thread, tree, addAComment, changeThread }: ThreadRoomOptions): void {
  const { id, isZrk, blockUsers } = thread ?? {};
  /** Joining the same thread again takes a moment, in which its events still count. */
  const joinedId = useRef<typeof id>(undefined);

  /** Only live comments bring the thread's number of comments, which mustn't be lower than what is shown. */
  const countShown = useLatestCallback(() => {
    const comments = tree.getState().rows?.length ?? 0;
    if (comments > (thread?.comments ?? 0)) {
      changeThread({ comments });
    }
  });

  useEffect(() => {
    if (!id || !isZrk) {
      return;
    }
    // A thread that was open before is never left, so its events still arrive.
    const ifOurs =
      <Payload extends { threadId: number }>(act: (payload: Payload) => void) =>
      (payload: Payload) =>
        joinedId.current === id && isSameId(payload.threadId, id) && act(payload);
    const isBlocked = ({ userId }: ForumComment) => !!blockUsers?.some(blocked => isSameId(blocked, userId));

    const room: Room = {
      join: 'JOIN_FORUM_THREAD',
      id,
      onAck(ack) {
        joinedId.current = ack === 'OK' ? id : undefined;
      },
      listeners: {
        NEW_PARENT_COMMENT: ifOurs(event => {
          changeThread({ comments: event.comments });
          if (!isBlocked(event)) {
            const { id, comment, createdAt, fullname, isDeleted, isReported, vote, votes, userId, isOwner } = event;
            const fields = { id, comment, createdAt, fullname, isDeleted, isReported, vote, votes, userId, isOwner };
            addAComment({ ...fields, animation: true });
          }
        }),
        DELETE_PARENT_COMMENT: ifOurs(({ commentId }) => tree.change(commentId, { isDeleted: true })),
        VOTE_PARENT_COMMENT: ifOurs(({ commentId, votes }) => tree.change(commentId, { votes })),
        NEW_SUB_COMMENT: ifOurs(reply => {
          if (!isBlocked(reply)) {
            tree.addReply({ ...reply, animation: true });
          }
        }),
        DELETE_SUB_COMMENT: ifOurs(reply => tree.remove(reply.id)),
        VOTE_SUB_COMMENT: ifOurs(({ commentId, votes }) => tree.change(commentId, { votes })),
        VOTE_THREAD: ifOurs(({ votes }) => {
          changeThread({ votes });
          storeThreadScore(id, votes);
        }),
      },
      catchUp() {
        const { loading, rows, newerCommentNumber } = tree.getState();
        if (loading.includes('FIRST')) {
          return false;
        }
        // Without a first page, or with newer comments to ask for, a button offers to load.
        if (rows && !newerCommentNumber) {
          tree.loadNewer(true).then(countShown);
        }
        return true;
      },
    };
    joinRoom(room);
    return () => leaveRoom(room);
  }, [id, isZrk, blockUsers, tree, addAComment, changeThread, countShown]);
}
