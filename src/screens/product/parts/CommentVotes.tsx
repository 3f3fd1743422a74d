import { use } from 'react';
import { StyleSheet } from 'react-native';

import { TouchableDebounce } from '@/components/CommonComponents';
import { Icon, Row, Text } from '@/components/DesignKit';
import { useRequest } from '@/hooks/requests/useRequest';
import type { ProductCommentModel } from '@/models/ProductCommentModel';
import { downvoteCommentOfProductService, upvoteCommentOfProductService } from '@/services/product/productServices';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

import { CommentsContext } from './CommentsContext';

const arrows = {
  UP: {
    label: 'Bình luận hữu ích',
    icon: 'up_vote',
    color: AppColors.primary_green,
    service: upvoteCommentOfProductService,
  },
  DOWN: {
    label: 'Bình luận không hữu ích',
    icon: 'down_vote',
    color: AppColors.primary_pink,
    service: downvoteCommentOfProductService,
  },
} as const;

type Vote = keyof typeof arrows;

/** A comment's score between its two arrows. Only the backend's answer changes them. */
export function CommentVotes({ comment }: { comment: ProductCommentModel }) {
  const comments = use(CommentsContext);
  const { send } = useRequest((vote: Vote) => arrows[vote].service(comment.id), {
    name: 'Bình chọn',
    id: `comment/${comment.id}`,
    onSuccess: ({ data }) => data && comments?.updateComment(comment, data),
  });

  const renderArrow = (vote: Vote) => {
    const { label, icon, color } = arrows[vote];
    const isChosen = comment.vote === vote;
    return (
      <TouchableDebounce
        accessibilityLabel={label}
        aria-selected={isChosen}
        disabled={!comments}
        hitSlop={AppSpaces.S10}
        onPress={() => send(vote)}
      >
        <Icon color={isChosen ? color : AppColors.tertiary_grey} icon={icon} size={AppSpaces.S20} />
      </TouchableDebounce>
    );
  };

  return (
    <Row style={styles.votes}>
      {renderArrow('UP')}
      <Text style={styles.score}>{comment.votes ?? 0}</Text>
      {renderArrow('DOWN')}
    </Row>
  );
}

const styles = StyleSheet.create({
  votes: { gap: AppSpaces.S4, marginLeft: 'auto' },
  score: { color: AppColors.tertiary_grey, fontSize: FSize.S12, minWidth: AppSpaces.S20, textAlign: 'center' },
});
