/*
 * Draws a comment whose author is anonymous, by filling the shared frame with a header without a
 * profile, vote buttons and a way to block the author. A comment flagged with animation is also
 * wrapped in the highlight for new arrivals. Blocking goes to the backend first, and its success
 * asks the thread to load again through an event.
 */
import { memo } from 'react';

import { VoteButtons } from '@/components/community/VoteButtons';
import { useCommentVote } from '@/hooks/community/useCommentMarks';
import { useRequest } from '@/hooks/requests/useRequest';
import type { ForumComment } from '@/models/ForumComment';
import { blockAnonymousUserService } from '@/services/forum/forumServices';
import { AppSpaces } from '@/theme/sizes';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';

import { useThread } from '../../ThreadContext';

import { AnonymousCommentHeader } from './AnonymousCommentHeader';
import { ArrivalHighlight } from './ArrivalHighlight';
import { CommentFrame } from './CommentFrame';

/** A comment or reply of an anonymous thread. */
export const CommentZRK = memo(function CommentZRK({ comment }: { comment: ForumComment }) {
  // Here isOwner comes with the comment. The ids aren't compared as in an ordinary thread, where
  // the viewer's own id is known to match.
  const { userId = 0, fullname, createdAt, isOwner, animation } = comment;
  const { threadId = 0 } = useThread();
  const { send: blockAuthor } = useRequest(blockAnonymousUserService, {
    name: 'Chặn người bình luận',
    id: userId,
    // The author's other comments must go too.
    onSuccess: () => emitter.emit(AppEvents.THREAD_DETAIL_RELOAD),
  });

  // Blocking is passed for each comment. The menu leaves it out for the owner and for guests.
  return (
    <ArrivalHighlight isNew={animation}>
      <CommentFrame
        comment={comment}
        header={<AnonymousCommentHeader createdAt={createdAt} name={fullname} />}
        indent={AppSpaces.S40}
        isOwner={isOwner}
        reactions={<Votes comment={comment} />}
        onBlock={() => void blockAuthor({ threadId, anonymousId: userId })}
      />
    </ArrivalHighlight>
  );
});

function Votes({ comment }: { comment: ForumComment }) {
  const { tree } = useThread();
  const { vote, votes, upVote, downVote } = useCommentVote(comment, tree);
  return <VoteButtons isComment vote={vote} votes={votes} onDownVote={downVote} onUpVote={upVote} />;
}
