import { StyleSheet, View } from 'react-native';

import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { Icon } from '@/components/media/Icon';
import { Text } from '@/components/text/Text';
import { useRequest } from '@/hooks/requests/useRequest';
import type { ContentProductDetailModel } from '@/models/products';
import { checked } from '@/services/checked';
import { downvoteAProductService, upvoteAProductService } from '@/services/product/productServices';
import type { VoteState } from '@/services/product/productTypes';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

export interface ProductVoteBarProps {
  product: Pick<ContentProductDetailModel, 'id' | 'vote' | 'votes'>;
  /** Receives the backend's new score and vote, also after unmount, since a pager may recycle the card. */
  onVoted: (fields: VoteState) => void;
}

const DIRECTIONS = {
  UP: { label: 'Bình chọn lên', icon: 'up_vote', color: AppColors.primary_green, send: upvoteAProductService },
  DOWN: { label: 'Bình chọn xuống', icon: 'down_vote', color: AppColors.primary_pink, send: downvoteAProductService },
} as const;

type Direction = keyof typeof DIRECTIONS;

/** An item's score between its vote buttons. The backend decides whether a press casts or withdraws the vote. */
export function ProductVoteBar({ product, onVoted }: ProductVoteBarProps) {
  const { send: vote } = useRequest((direction: Direction) => checked(DIRECTIONS[direction].send)(product.id), {
    name: 'Bình chọn',
    id: product.id,
    onSuccess: ({ data }) => data && onVoted(data),
  });

  const renderButton = (direction: Direction) => {
    const { label, icon, color } = DIRECTIONS[direction];
    const isChosen = product.vote === direction;
    return (
      <TouchableDebounce
        accessibilityLabel={isChosen ? `Bỏ ${label.toLowerCase()}` : label}
        style={styles.button}
        onPress={() => vote(direction)}
      >
        <Icon color={isChosen ? color : AppColors.tertiary_grey} icon={icon} />
      </TouchableDebounce>
    );
  };

  return (
    <View style={styles.pill}>
      {renderButton('UP')}
      <Text accessibilityLabel={`${product.votes ?? 0} điểm bình chọn`}>{product.votes ?? 0}</Text>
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
