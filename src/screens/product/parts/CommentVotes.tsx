/*
 * Draws a comment's score and arrows from the state that `useVote` derives from the comment. A
 * press sends the vote, and the resulting mark is written back into the list through
 * `updateComment`, so the row and the list agree. Without the context both arrows are disabled.
 */
import { use } from 'react';
import { StyleSheet } from 'react-native';

import { TouchableDebounce } from '@/components/CommonComponents';
import { Icon, Row, Text } from '@/components/DesignKit';
import { toVoteMark, useVote } from '@/hooks/community/useMarks';
import type { ProductCommentModel } from '@/models/ProductCommentModel';
import { downvoteCommentOfProductService, upvoteCommentOfProductService } from '@/services/product/productServices';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { toastReason } from '@/utils/toastReason';

import { CommentsContext } from './CommentsContext';

const arrows = {
  UP: { label: 'Bình luận hữu ích', icon: 'up_vote', color: AppColors.primary_green },
  DOWN: { label: 'Bình luận không hữu ích', icon: 'down_vote', color: AppColors.primary_pink },
} as const;

/** A comment's score between its two arrows. Only the backend's answer changes them. */
export function CommentVotes({ comment }: { comment: ProductCommentModel }) {
  const comments = use(CommentsContext);
  const { vote, votes, upVote, downVote } = useVote({
    kind: 'productCommentVote',
    id: comment.id,
    initial: toVoteMark(comment),
    sendUp: upvoteCommentOfProductService,
    sendDown: downvoteCommentOfProductService,
    // Reads the comment's present vote from the backend, for example after an answer was lost: a
    // score of 4 then becomes the 5 that the backend holds. Without the context the given comment
    // is used.
    load: async () => toVoteMark((await comments?.fetchComment(comment)) ?? comment),
    optimistic: false,
    stored: false,
    // `mark` is spread last, so its fields win over those of the raw response, which may be
    // absent.
    onSuccess: (mark, response) => comments?.updateComment(comment, { ...response?.data, ...mark }),
    showFailure: toastReason,
  });

  const renderArrow = (direction: keyof typeof arrows, onPress: () => void) => {
    const { label, icon, color } = arrows[direction];
    // At most one arrow is coloured, since `vote` holds a single direction.
    const isChosen = vote === direction;
    return (
      <TouchableDebounce
        accessibilityLabel={label}
        aria-selected={isChosen}
        disabled={!comments}
        hitSlop={AppSpaces.S10}
        onPress={onPress}
      >
        <Icon color={isChosen ? color : AppColors.tertiary_grey} icon={icon} size={AppSpaces.S20} />
      </TouchableDebounce>
    );
  };

  return (
    <Row style={styles.votes}>
      {renderArrow('UP', upVote)}
      <Text style={styles.score}>{votes}</Text>
      {renderArrow('DOWN', downVote)}
    </Row>
  );
}

/**
 * The minimum width keeps the arrows still while the score has few digits.
 */
const styles = StyleSheet.create({
  votes: { gap: AppSpaces.S4, marginLeft: 'auto' },
  score: { color: AppColors.tertiary_grey, fontSize: FSize.S12, minWidth: AppSpaces.S20, textAlign: 'center' },
});
