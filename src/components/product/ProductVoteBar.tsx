/*
 * Shows an item's score between an up and a down button and sends the votes. The vote hook owns
 * the current mark, starting from the product's own values, and supplies both the state that is
 * drawn and the functions that the buttons call. The services, the reload and the failure message
 * are handed to that hook, so this component handles no response itself.
 */
import { StyleSheet, View } from 'react-native';

import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { Icon } from '@/components/media/Icon';
import { Text } from '@/components/text/Text';
import { toVoteMark, useVote } from '@/hooks/community/useMarks';
import type { ContentProductDetailModel } from '@/models/products';
import { checked } from '@/services/checked';
import { loadProduct } from '@/services/product/loadProduct';
import { downvoteAProductService, upvoteAProductService } from '@/services/product/productServices';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { toastReason } from '@/utils/toastReason';

export interface ProductVoteBarProps {
  product: Pick<ContentProductDetailModel, 'id' | 'vote' | 'votes'>;
}

const DIRECTIONS = {
  UP: { label: 'Bình chọn lên', icon: 'up_vote', color: AppColors.primary_green },
  DOWN: { label: 'Bình chọn xuống', icon: 'down_vote', color: AppColors.primary_pink },
} as const;

type Direction = keyof typeof DIRECTIONS;

/**
 * Wrapped once at module level, so the hook receives the same two functions on every render.
 */
const upvote = checked(upvoteAProductService);
const downvote = checked(downvoteAProductService);

/** An item's score between its vote buttons. Both change only with the response. */
export function ProductVoteBar({ product }: ProductVoteBarProps) {
  // `optimistic` is off because a press can't foretell its result: if the vote was already cast
  // elsewhere, pressing up takes it back. A score of 2 may then become 1 rather than 3.
  const { vote, votes, upVote, downVote } = useVote({
    kind: 'productVote',
    id: product.id,
    initial: toVoteMark(product),
    sendUp: upvote,
    sendDown: downvote,
    load: async () => toVoteMark(await loadProduct(product.id)),
    optimistic: false,
    showFailure: toastReason,
  });

  // The chosen direction keeps its press handler and changes only its colour and label: 'Bình chọn
  // lên' becomes 'Bỏ bình chọn lên', in lower case because it now follows another word.
  const renderButton = (direction: Direction) => {
    const { label, icon, color } = DIRECTIONS[direction];
    const isChosen = vote === direction;
    return (
      <TouchableDebounce
        accessibilityLabel={isChosen ? `Bỏ ${label.toLowerCase()}` : label}
        style={styles.button}
        onPress={direction === 'UP' ? upVote : downVote}
      >
        <Icon color={isChosen ? color : AppColors.tertiary_grey} icon={icon} />
      </TouchableDebounce>
    );
  };

  return (
    <View style={styles.pill}>
      {renderButton('UP')}
      <Text accessibilityLabel={`${votes} điểm bình chọn`}>{votes}</Text>
      {renderButton('DOWN')}
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    alignItems: 'center',
    backgroundColor: AppColors.white,
    borderRadius: AppSpaces.S20,
    flexDirection: 'row',
    marginTop: AppSpaces.S16,
  },
  button: { height: AppSpaces.S40, justifyContent: 'center', paddingHorizontal: AppSpaces.S8 },
});
