/*
 * Renders one auction as a card with its price, bid count, standing, countdown and join button.
 * While mounted, the row sits in the auction's socket room and hands matching updates to the list
 * screen, which returns them as a new `row` prop; it keeps no copy of the price itself. What
 * depends on time is read through the shared ticks, so a second that changes nothing visible
 * causes no render. Pressing the card or the button opens the product.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';

import { iconsPNG } from '@/assets/iconsPNG';
import { Avatar, Button, Icon, Text } from '@/components/DesignKit';
import { BidCountBadge } from '@/components/product/BidCountBadge';
import { openProduct } from '@/flows/product/openProduct';
import type { BiddingInfo } from '@/models/BiddingInfo';
import type { BiddingListingItem } from '@/services/bidding/biddingApis';
import { joinBiddingRoom, leaveBiddingRoom } from '@/services/socket/socketClient';
import { AppColors } from '@/theme/colors';
import { isNarrow } from '@/theme/scaling';
import { AppSpaces, FSize } from '@/theme/sizes';
import { caculatorPercentFromTime, getBiddingTimeRemaining, isEndBidding } from '@/utils/biddingTime';
import { formatFullPrice } from '@/utils/formatting';
import { AWS_IMAGE_FOLDERS, convertImageNameToLinkImage } from '@/utils/functional/imageLinks';

import { AuctionCard, auctionListStyles as texts } from '../parts/AuctionCard';

import { type AuctionTickRegistry, useTickedValue } from './AuctionTickRegistry';

interface BiddingListingRowProps {
  row: BiddingListingItem;
  userId?: number;
  ticks: AuctionTickRegistry;
  onLiveUpdate: (id: number, update: BiddingInfo) => void;
}

export function BiddingListingRow({ row, userId, ticks, onLiveUpdate }: BiddingListingRowProps) {
  const { id, productName, imageName, endAt } = row;
  // Once true, the row leaves the tick set and the value no longer changes, even if `endAt` does.
  // The list therefore keys rows by `endAt`.
  const isEnded = useTickedValue(ticks, () => isEndBidding(endAt), true);

  // Runs again when `id` or `onLiveUpdate` changes, leaving the old room first. An unstable
  // callback from the parent would make the row leave and rejoin on each render.
  useEffect(() => {
    // Drops empty messages and those about other products. Ids are compared as text, since a
    // message may carry the id in another type than the row does.
    const onBid = (update?: BiddingInfo) =>
      update && String(update.productId) === String(id) && onLiveUpdate(id, update);
    joinBiddingRoom({ roomId: id, onHandleReceiveMessage: onBid, leavesSilently: true });
    // Hands back the very function that was given on joining, which is why `onBid` is created
    // inside the effect.
    return () => leaveBiddingRoom(id, onBid);
  }, [id, onLiveUpdate]);

  const imageUrl = imageName && convertImageNameToLinkImage(imageName, AWS_IMAGE_FOLDERS.md);
  // The thumbnail passed along is the one for the product page to start with: the card gives its
  // medium image, the button the default size. A row without an id opens nothing.
  const open = (thumbImage?: string) => id && openProduct(id, { thumbImage, productName });
  // Sellers can't join their own auction. `isJoined` is set by the list screen as soon as the user
  // has joined, and `isEnded` turns true through a tick, so the button disappears without a reload
  // in both cases.
  const canJoin = !row.isJoined && row.sellerId !== userId && !isEnded;

  return (
    <AuctionCard
      productName={productName}
      price={formatFullPrice(row.currentPrice)}
      imageUrl={imageUrl}
      badge={<BidCountBadge count={row.bidNumber} />}
      standing={<BiddingWinnerLine row={row} userId={userId} isEnded={isEnded} />}
      rule={iconsPNG.dotted_line}
      footer={
        <>
          <Countdown row={row} ticks={ticks} />
          {canJoin && (
            <Button
              title="Tham gia"
              height="32"
              buttonColor={AppColors.primary_green}
              buttonStyle={styles.join}
              titleStyle={styles.joinTitle}
              onPress={() => open(imageName && convertImageNameToLinkImage(imageName))}
            />
          )}
        </>
      }
      onPress={() => open(imageUrl)}
    />
  );
}

/**
 * The order of the cases matters: an ended auction below its floor price may still have a winner
 * id, and must show as failed rather than won.
 */
function BiddingWinnerLine({ row, userId, isEnded }: { row: BiddingListingItem; userId?: number; isEnded: boolean }) {
  // Compared with `false` on purpose: when `isMet` is undefined, the result is unknown and the
  // other cases apply.
  if (isEnded && row.isMet === false) {
    return (
      <>
        <Icon icon={iconsPNG.icError} size={AppSpaces.S20} color={AppColors.error} />
        <Text style={[texts.standing, texts.failed]}>Chưa đạt giá sàn</Text>
      </>
    );
  }
  if (!row.winnerId) {
    return <Text style={[texts.standing, texts.noBids]}>Chưa có người tham gia</Text>;
  }
  // For a signed-out user the right side becomes the text 'undefined', which matches no real id,
  // so the row shows the other winner's avatar.
  return String(row.winnerId) === String(userId) ? (
    <>
      <Icon icon="highest_bidding" size={AppSpaces.S20} color={AppColors.primary_green} />
      <Text style={[texts.standing, texts.leading]}>{`Bạn ${isEnded ? 'đã' : 'đang'} thắng đấu giá`}</Text>
    </>
  ) : (
    <>
      <Avatar source={{ uri: row.winnerAvatar }} size="small" />
      <Text style={texts.standing}>{isEnded ? 'Đã thắng' : 'Đang thắng'}</Text>
    </>
  );
}

/**
 * The upper bounds are inclusive and tested from the lowest up: 0 gives the error colour, 20 grey,
 * 70 pink, and 71 green.
 */
function timeColor(percentLeft: number): string {
  if (percentLeft <= 0) {
    return AppColors.error;
  }
  if (percentLeft <= 20) {
    return AppColors.tertiary_grey;
  }
  return percentLeft <= 70 ? AppColors.primary_pink : AppColors.primary_green;
}

function Countdown({ row: { startAt, endAt }, ticks }: Pick<BiddingListingRowProps, 'row' | 'ticks'>) {
  // The final value must equal the text that `getBiddingTimeRemaining` gives at the end. If the
  // two differ, the row keeps its callback in the set and goes on ticking.
  const text = useTickedValue(ticks, () => getBiddingTimeRemaining(endAt).result, 'Kết thúc');
  // Worked out during render and not ticked by itself, so it moves along with the text.
  const color = timeColor(caculatorPercentFromTime(startAt, endAt));
  return (
    <>
      {/* On a narrow screen the button leaves no room for it. */}
      {!isNarrow && <Icon icon={iconsPNG.remaining_time} size="small" color={color} />}
      <Text accessibilityRole="timer" numberOfLines={2} style={[styles.time, { color }]}>
        {/* Breaks after the days only. */}
        {text.replaceAll(' : ', '\u00A0:\u00A0')}
      </Text>
    </>
  );
}

const styles = StyleSheet.create({
  time: { flex: 1, fontSize: FSize.S12, fontVariant: ['tabular-nums'], fontWeight: '700', lineHeight: 16 },
  join: { paddingHorizontal: AppSpaces.S12 },
  joinTitle: { color: AppColors.white },
});
