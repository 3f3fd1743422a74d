/*
 * Shows an auction's price, bids and remaining time, with the actions a buyer has. The figures
 * come from product.biddingInfo; live updates arrive through the socket room and go to
 * onUpdateBiddingInfo, and the parent returns them as a new product. The time bar does the clock
 * work and reports its state here, and that state decides which buttons a buyer gets. The section
 * must stay mounted to receive bids, as it joins the room on mount and leaves it on unmount.
 */
import { use, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { HitSlop } from '@/components/buttons/HitSlop';
import { TouchableDebounce } from '@/components/CommonComponents';
import { Button, Icon, StackUpAvatars } from '@/components/DesignKit';
import { useLocaleGate } from '@/components/locale/useLocaleGate';
import type { BiddingInfo } from '@/models/BiddingInfo';
import type { ContentProductDetailModel } from '@/models/products';
import { joinBiddingRoom, leaveBiddingRoom } from '@/services/socket/socketClient';
import { AppColors } from '@/theme/colors';
import { priceFontSize } from '@/theme/scaling';
import { AppSpaces, FSize } from '@/theme/sizes';
import type { BiddingTimeState } from '@/utils/biddingTime';
import { formatFullPrice } from '@/utils/formatting';
import { NavigationServices } from '@/utils/NavigationServices';

import { ProductDetailContext } from '../ProductDetailContext';

import { AnimatedPriceText } from './AnimatedPriceText';
import { AuctionTimeBar } from './AuctionTimeBar';
import { GuaranteeStrip } from './GuaranteeStrip';
import { WatchButton } from './WatchButton';

export interface PriceSectionProps {
  product: ContentProductDetailModel;
  isOwner: boolean;
  /** Must be stable: a new function joins the auction's room again. */
  onUpdateBiddingInfo: (update: BiddingInfo) => void;
}

/** An auction's live price, bids and time left. */
export function AuctionPriceSection({ product, isOwner, onUpdateBiddingInfo }: PriceSectionProps) {
  const { id: productId } = product;
  // An auction without bidding info still renders, with 0 bids and no buy-now or guarantee.
  const { currentPrice, bidNumber, memberAvatars, buynowPrice, startAt, endAt, isGuaranteedByMorvani, isWatched } =
    product.biddingInfo ?? {};
  const { catchUp } = use(ProductDetailContext);
  // Undefined until the time bar has reported for the first time. Until then a buyer sees neither
  // the watch nor the buy-now button, so nothing is offered on an auction that may be over.
  const [timeState, setTimeState] = useState<BiddingTimeState>();
  const price = formatFullPrice(currentPrice);
  const isOpenToBuyer = !isOwner && !!timeState && timeState !== 'ENDED';

  useEffect(() => {
    // The socket hands over the updates of every joined room.
    const onHandleReceiveMessage = (update?: BiddingInfo) => {
      // Compared as text, so 7 and "7" match. An update without an id becomes "undefined" and is
      // dropped.
      if (update && String(update.productId) === String(productId)) {
        onUpdateBiddingInfo(update);
      }
    };
    // Live updates tell nothing about bids placed before the room was joined, so catchUp goes
    // along to have the item loaded again.
    joinBiddingRoom({ roomId: productId, onHandleReceiveMessage, catchUp });
    // Must get the same function that was joined with, which is why the handler is made inside the
    // effect and not on each render.
    return () => leaveBiddingRoom(productId, onHandleReceiveMessage);
  }, [productId, onUpdateBiddingInfo, catchUp]);

  // In the last hour buy-now stays visible but disabled. It disappears once the auction has ended,
  // for the owner, and when there is no buy-now price.
  return (
    <View style={styles.section}>
      <View style={styles.priceRow}>
        <AnimatedPriceText
          style={[styles.price, { fontSize: priceFontSize(price, FSize.S24, FSize.S18) }]}
          text={price}
        />
        <TouchableDebounce
          accessibilityLabel={`${bidNumber ?? 0} lượt đấu giá`}
          hitSlop={HitSlop}
          style={styles.bids}
          onPress={() => NavigationServices.navigate('BiddingHistory', { productId })}
        >
          <StackUpAvatars avatars={memberAvatars} style={styles.avatars} />
          <Icon color={AppColors.primary_green} icon="bidding_icon" size="small" />
          <AnimatedPriceText style={styles.bidCount} text={String(bidNumber ?? 0)} />
        </TouchableDebounce>
      </View>
      <AuctionTimeBar endAt={endAt} startAt={startAt} onStateChange={setTimeState}>
        {isOpenToBuyer && (
          <WatchButton isWatched={!!isWatched} productId={productId} onUpdateBiddingInfo={onUpdateBiddingInfo} />
        )}
      </AuctionTimeBar>
      {!!buynowPrice && isOpenToBuyer && (
        <BuyNowButton disabled={timeState === 'IN_1HOUR_REMAINING'} price={buynowPrice} productId={productId} />
      )}
      {!!isGuaranteedByMorvani && <GuaranteeStrip />}
    </View>
  );
}

/**
 * A component of its own, so the gate's hook runs only while there is a button. The gate's sheet
 * has to be rendered along with it, since whenVerified may need it before the invoice opens.
 */
function BuyNowButton({ productId, price, disabled }: { productId: number; price: number; disabled: boolean }) {
  const { whenVerified, verificationSheet } = useLocaleGate();
  return (
    <View>
      <Button
        disabled={disabled}
        height={AppSpaces.S40}
        title={`Mua ngay giá ${formatFullPrice(price)}`}
        onPress={() => whenVerified(() => NavigationServices.navigate('InvoiceByProductId', { productId }))}
      />
      {verificationSheet}
    </View>
  );
}

/**
 * The price's line height stays 32 while its font size varies, so a longer price doesn't change
 * the row's height.
 */
const styles = StyleSheet.create({
  section: { gap: AppSpaces.S16, marginHorizontal: AppSpaces.S16, marginTop: AppSpaces.S16 },
  priceRow: { alignItems: 'center', flexDirection: 'row', gap: AppSpaces.S8, justifyContent: 'space-between' },
  price: { flexShrink: 1, fontWeight: '700', lineHeight: 32 },
  bids: { alignItems: 'center', flexDirection: 'row', gap: AppSpaces.S4 },
  avatars: { marginRight: AppSpaces.S4, pointerEvents: 'none' },
  bidCount: { fontSize: FSize.S12, fontWeight: '600', lineHeight: 18 },
});
