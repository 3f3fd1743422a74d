/*
 * Draws one auction as a pressable card: the image with its bid count on the left, the price, name
 * and standing on the right. It holds no state and reports a press by handing its item back to the
 * parent. Missing names, prices and bid counts get defaults before rendering.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { TouchableDebounce } from '@/components/CommonComponents';
import { Avatar, Text, Thumbnail } from '@/components/DesignKit';
import { BidCountBadge } from '@/components/product/BidCountBadge';
import { BiddingRemainingTime } from '@/components/product/BiddingRemainingTime';
import type { HomeBiddingItem } from '@/services/bidding/biddingApis';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { formatMoneyVND } from '@/utils/formatting';

import { BIDDING_ITEM_HEIGHT, BIDDING_ITEM_WIDTH, IMAGE_HEIGHT_PX, IMAGE_WIDTH_PX } from './biddingSizes';

interface HomeBiddingCardProps {
  data: HomeBiddingItem;
  /**
   * Takes the item as an argument, so one stable function can serve all cards. A closure for each
   * row would be a new prop at each render and defeat memo.
   */
  biddingProductHandler: (data: HomeBiddingItem) => void;
}

export const HomeBiddingCard = memo(function HomeBiddingCard({ data, biddingProductHandler }: HomeBiddingCardProps) {
  const { thumbImage, currentPrice, winnerAvatar, startAt, endAt } = data;
  const productName = data.productName ?? '';
  const bidNumber = data.bidNumber ?? 0;
  // Formatted once for both the visible text and the accessibility label: 120000 reads as
  // 120,000đ, and a missing price is formatted as 0.
  const price = formatMoneyVND(currentPrice ?? 0);

  // Three bids show the winner's avatar and note, zero bids the grey text instead. The countdown
  // depends on endAt alone, so it can stand beside either.
  return (
    <TouchableDebounce
      accessibilityLabel={`Đấu giá ${productName}, ${price}, ${bidNumber} lượt`}
      onPress={() => biddingProductHandler(data)}
      style={styles.card}
    >
      <View>
        <Thumbnail
          source={{ uri: thumbImage }}
          width={IMAGE_WIDTH_PX}
          height={IMAGE_HEIGHT_PX}
          borderRadius={AppSpaces.S16}
          transition={150}
          style={styles.image}
        />
        <BidCountBadge count={bidNumber} />
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.price}>
          {price}
        </Text>
        <Text numberOfLines={2}>{productName}</Text>
        <View style={styles.standing}>
          {bidNumber > 0 ? (
            <View style={styles.leader}>
              <Avatar source={{ uri: winnerAvatar }} size="small" />
              <Text style={styles.note}>Đang thắng</Text>
            </View>
          ) : (
            <Text numberOfLines={1} style={[styles.note, styles.noBids]}>
              Chưa ai đấu giá
            </Text>
          )}
          {!!endAt && <BiddingRemainingTime expiredAt={endAt} startAt={startAt} />}
        </View>
      </View>
    </TouchableDebounce>
  );
});

/**
 * The card's height is fixed and its row stretches the text column, so the auto top margin holds
 * the standing at the bottom whether the name takes one line or two.
 */
const styles = StyleSheet.create({
  card: {
    backgroundColor: AppColors.secondary_green,
    borderRadius: AppSpaces.S16,
    flexDirection: 'row',
    gap: AppSpaces.S8,
    height: BIDDING_ITEM_HEIGHT,
    padding: AppSpaces.S8,
    width: BIDDING_ITEM_WIDTH,
  },
  image: { backgroundColor: AppColors.tertiary_grey_3 },
  texts: { flex: 1 },
  price: { color: AppColors.primary_green, fontSize: FSize.S16, fontWeight: '700' },
  standing: { alignItems: 'flex-end', marginTop: 'auto' },
  leader: { alignItems: 'center', flexDirection: 'row', gap: AppSpaces.S10 },
  note: { fontSize: FSize.S12, fontWeight: '700' },
  noBids: { color: AppColors.tertiary_grey },
});
