import { type ToggleOptions, useToggle } from '@/hooks/requests/useToggle';
import type { VoteValue } from '@/models/ForumThread';
import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import type { LikeMark, VoteMark } from '@/state/Toggles/actions';

type LikeResponse = ResponseEnvelope<{ likes: number }>;
type VoteResponse = ResponseEnvelope<{ votes?: number; vote?: VoteValue | null }>;

type LikeOptions = Omit<ToggleOptions<'threadLike' | 'commentLike', LikeResponse>, 'send' | 'readValue'> & {
  send: (id: number) => Promise<LikeResponse>;
};

/** `responseCode` 202 means that the like was taken back. */
const likeOf = ({ responseCode, data }: LikeResponse, sent: LikeMark): LikeMark => ({
  isLiked: responseCode !== 202,
  likes: data?.likes ?? sent.likes,
});

/** The like of a thread or a comment, with its count. */
export function useLike({ send, ...options }: LikeOptions) {
  const { value, change } = useToggle({ ...options, send: () => send(options.id), readValue: likeOf });
  const { isLiked, likes } = value;
  const toggleLike = () => void change({ isLiked: !isLiked, likes: Math.max(likes + (isLiked ? -1 : 1), 0) });
  return { isLiked, likes, toggleLike };
}

type VoteOptions = Omit<
  ToggleOptions<'threadVote' | 'commentVote' | 'productVote' | 'productCommentVote', VoteResponse>,
  'send' | 'readValue'
> & {
  sendUp: (id: number) => Promise<VoteResponse>;
  sendDown: (id: number) => Promise<VoteResponse>;
};

/** The like that a thread or a comment comes with. */
export const toLikeMark = ({ isLiked, likes }: { isLiked?: boolean; likes?: number }): LikeMark => ({
  isLiked: !!isLiked,
  likes: likes ?? 0,
});

/** The vote that a thread, a comment or an item comes with. */
export const toVoteMark = ({ vote, votes }: { vote?: VoteValue | null; votes?: number }): VoteMark => ({
  vote: vote ?? 'NONE',
  votes: votes ?? 0,
});

/** Without a `vote` the response only tells the new score; a null one means that the vote was taken back. */
const voteOf = ({ data }: VoteResponse, sent: VoteMark): VoteMark => ({
  vote: data?.vote === undefined ? sent.vote : (data.vote ?? 'NONE'),
  votes: data?.votes ?? sent.votes,
});

/** The vote on a thread, a comment or an item. Only the backend computes the score. */
export function useVote({ sendUp, sendDown, ...options }: VoteOptions) {
  const { value, change } = useToggle({
    ...options,
    send({ vote }, current): Promise<VoteResponse> {
      // Taking a vote back repeats it.
      const pressed = vote === 'NONE' ? current.vote : vote;
      return pressed === 'UP' ? sendUp(options.id) : sendDown(options.id);
    },
    readValue: voteOf,
  });
  const press = (vote: VoteValue) => void change({ ...value, vote: value.vote === vote ? 'NONE' : vote });
  return { ...value, upVote: () => press('UP'), downVote: () => press('DOWN') };
}
