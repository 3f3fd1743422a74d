/*
 * Draws one auction card from the user's point of view: running or ended, leading or not, won or
 * lost. MyBiddingRow derives these flags once from the row and the signed-in user's id, then uses
 * them for the badge, the footer and the press actions. StatusLine receives the same flags and
 * words the standing, so the parts of a card agree with each other.
 */
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';

import { iconsPNG } from '@/assets/iconsPNG';
import { Avatar, Button, Icon, Text } from '@/components/DesignKit';
import { BidCountBadge } from '@/components/product/BidCountBadge';
import { BiddingRemainingTime } from '@/components/product/BiddingRemainingTime';
import { openProduct } from '@/flows/product/openProduct';
import type { BiddingCartItem } from '@/services/bidding/biddingApis';
import { userProfileIdSelector } from '@/state/selectors';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { isEndBidding } from '@/utils/biddingTime';
import { formatMoneyVND } from '@/utils/formatting';
import { AWS_IMAGE_FOLDERS, convertImageNameToLinkImage } from '@/utils/functional/imageLinks';
import { collapseName } from '@/utils/functional/texts';
import { NavigationServices } from '@/utils/NavigationServices';

import { AuctionCard, auctionListStyles as texts } from '../parts/AuctionCard';

export function MyBiddingRow({ row }: { row: BiddingCartItem }) {
  const { id, productName, imageName, thumbImage, conversationId } = row;
  const userId = useSelector(userProfileIdSelector.selector, userProfileIdSelector.equalityFn);
  // Worked out while rendering, so the ended look appears when the row is next rendered after its
  // end time.
  const isEnded = isEndBidding(row.endAt);
  // Ids are compared as text, so a winner '15' matches user 15. The check for a winner comes
  // first, because two missing ids would otherwise both read 'undefined' and match.
  const isLeader = !!row.winnerId && String(row.winnerId) === String(userId);
  const hasWon = isEnded && isLeader && row.isMet === true;
  // Whatever result is present, even 'CANCEL', changes the button from buying to viewing details;
  // a missing order, purchase or result counts as 'NONE'.
  const paymentResult = row.order?.purchase?.result ?? 'NONE';

  // A stored image name takes precedence over the thumbnail address. Pressing the button without a
  // conversation id, or the card without an auction id, does nothing.
  return (
    <AuctionCard
      productName={productName}
      price={formatMoneyVND(row.currentPrice ?? 0)}
      imageUrl={imageName ? convertImageNameToLinkImage(imageName, AWS_IMAGE_FOLDERS.md) : thumbImage}
      badge={
        isEnded ? (
          <Icon
            icon={hasWon ? iconsPNG.winner_badge : iconsPNG.loser_badge}
            size="large"
            color={null}
            style={styles.result}
          />
        ) : (
          <BidCountBadge count={row.bidNumber} />
        )
      }
      mark={
        row.isWatched === true && (
          <Icon accessible accessibilityLabel="Đang theo dõi" icon="eye_watch" color={AppColors.tertiary_grey} />
        )
      }
      standing={<StatusLine row={row} isEnded={isEnded} isLeader={isLeader} />}
      rule={iconsPNG.dotted_line_gray}
      footer={
        hasWon ? (
          <Button
            title={paymentResult === 'NONE' ? 'Mua ngay' : 'Xem chi tiết'}
            height="32"
            buttonStyle={styles.button}
            onPress={() => conversationId && NavigationServices.push('Chat', { inboxId: conversationId })}
          />
        ) : (
          <BiddingRemainingTime expiredAt={row.endAt} startAt={row.startAt} />
        )
      }
      onPress={() => id && openProduct(id, { thumbImage, productName })}
    />
  );
}

/**
 * The order of the cases matters, since the first match decides the text.
 */
function StatusLine({ row, isEnded, isLeader }: { row: BiddingCartItem; isEnded: boolean; isLeader: boolean }) {
  // Comes before the leader check: the highest bidder of an ended auction whose isMet is not true
  // must not be told that he won.
  if (isEnded && row.isMet !== true) {
    return <Text style={[texts.standing, texts.failed]}>Chưa đạt giá sàn</Text>;
  }
  if (isLeader) {
    return (
      <Text style={[texts.standing, texts.leading]}>{`Bạn ${isEnded ? 'đã' : 'đang'} đấu thắng mặt hàng này.`}</Text>
    );
  }
  // With no winner's name the line says that nobody has taken part; otherwise it shows the
  // shortened name with the avatar.
  return row.winnerFullname ? (
    <>
      <Avatar source={{ uri: row.winnerAvatar }} size="small" />
      <Text numberOfLines={2} style={texts.standing}>
        {`${collapseName(row.winnerFullname)} ${isEnded ? 'đã thắng đấu giá' : 'đang thắng'}`}
      </Text>
    </>
  ) : (
    <Text style={[texts.standing, texts.noBids]}>Chưa có người tham gia đấu giá</Text>
  );
}

const styles = StyleSheet.create({
  result: { left: AppSpaces.S8, position: 'absolute', top: AppSpaces.S8 },
  button: { flex: 1 },
});
