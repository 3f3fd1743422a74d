/*
 * Turns an auction state into the words and pictures of the green band. Each case returns a
 * fragment or a single element, so its parts become direct children of the band's row and are laid
 * out by it, next to the button. The viewer's own victory is a separate component, because it also
 * has to find out whether the resulting order failed.
 */
import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';

import { iconsPNG } from '@/assets/iconsPNG';
import { ImagesPNG } from '@/assets/ImagesPNG';
import { Icon, Text } from '@/components/DesignKit';
import type { TextProps } from '@/components/text/Text';
import type { BiddingInfo } from '@/models/BiddingInfo';
import { AppColors } from '@/theme/colors';
import { lineBreak } from '@/theme/scaling';
import { AppSpaces, FSize } from '@/theme/sizes';
import { formatMoneyVND } from '@/utils/formatting';

import type { BiddingUserState } from './biddingUserState';
import { TopBidderAvatar } from './TopBidderAvatar';
import { useHasOrderFailed } from './useHasOrderFailed';

/**
 * Fills the width left in the row. The caller's style comes last and can override the shared one.
 */
const Message = ({ style, ...others }: TextProps) => <Text {...others} style={[styles.text, styles.fill, style]} />;
/**
 * `style` follows the spread props, so a style passed in is replaced, unlike in Message.
 */
const Bold = (props: TextProps) => <Text {...props} style={[styles.text, styles.bold]} />;
/**
 * One element made at load time and reused by three messages; it depends on no props.
 */
const sadFace = <Icon color={AppColors.white} icon={iconsPNG.ico_24_gestures_emotions_sad} size={AppSpaces.S40} />;

/** The band's pictures and words for one state. */
export function BiddingStanding({ state, info }: { state: BiddingUserState; info: BiddingInfo }) {
  const { width } = useWindowDimensions();
  const { startPrice, currentPrice, winnerFullname, winnerAvatar } = info;

  switch (state) {
    case 'NOT_PARTICIPATE':
      return <Message>Vui lòng điền thông tin liên lạc của bạn khi tham gia đấu giá.</Message>;
    // The opening price is shown here, as nobody has bid yet. A missing one reads as 0.
    case 'DOING_NO_BIDDING':
      return (
        <Message numberOfLines={2}>
          Giá khởi điểm là <Bold>{formatMoneyVND(startPrice ?? 0)}</Bold>. Đấu giá nào
        </Message>
      );
    // Someone else leads. Their name has a line to itself and is shortened in the middle, while
    // the amount below stays whole.
    case 'DOING_ME_NO_WIN':
      return (
        <>
          <TopBidderAvatar avatar={winnerAvatar} />
          {/* Android can't cut several lines in the middle, so only the name gives way. */}
          <View style={styles.fill}>
            <Bold ellipsizeMode="middle" numberOfLines={1}>
              {winnerFullname}
            </Bold>
            <Text style={styles.text}>ra giá cao nhất {formatMoneyVND(currentPrice ?? 0)}</Text>
          </View>
        </>
      );
    // The viewer leads, so the avatar is the fixed top-one picture and not the winner's photo.
    case 'DOING_ME_WIN':
      return (
        <>
          <Message>{`Bạn đang là người đấu giá${lineBreak}cao nhất cho mặt hàng này!`}</Message>
          <TopBidderAvatar isTopOne />
        </>
      );
    case 'SOON_NO_MET':
      return (
        <>
          <Icon color={AppColors.white} icon="info" />
          <Message>{`Giá đấu hiện tại chưa đạt${lineBreak}giá sàn đề ra của mặt hàng!`}</Message>
        </>
      );
    // Over, with bids that stayed below the floor price; the next case is for an auction nobody
    // joined.
    case 'END_NO_WIN':
      return (
        <>
          {sadFace}
          <Text style={[styles.text, styles.centered]}>
            {'Đấu giá thất bại do giá đấu\n'}
            <Bold>không đạt giá sàn</Bold> của mặt hàng!
          </Text>
        </>
      );
    case 'END_NO_WINNER':
      return (
        <>
          {sadFace}
          <Text style={[styles.text, styles.centered]}>{'Đấu giá thất bại\ndo không có ai tham gia'}</Text>
        </>
      );
    case 'END_ME_WIN':
      // The order id may be text: '31' becomes 31. A missing id gives NaN, which `||` turns into
      // undefined.
      return <OwnVictory orderId={Number(info.orderId) || undefined} />;
    // The backdrop spans the window and keeps a 404 by 63 shape: at a width of 390 it is about
    // 60.8 high. It is listed first so that the avatar and text are drawn over it.
    case 'END_ME_NO_WIN':
      return (
        <>
          <Image
            source={ImagesPNG.not_win_bidding_bg}
            style={[styles.backdrop, { width, height: (63 * width) / 404 }]}
          />
          <TopBidderAvatar avatar={winnerAvatar} />
          <View style={styles.shrink}>
            <Text ellipsizeMode="middle" numberOfLines={1} style={styles.text}>
              Chúc mừng <Bold>{winnerFullname}</Bold>
            </Text>
            <Text style={styles.text}>đấu giá thắng mặt hàng này!</Text>
          </View>
        </>
      );
  }
}

/**
 * Hooks can't be called inside one case of a switch, so the order check needs its own component.
 * It also means the order is looked up only for a viewer who won.
 */
function OwnVictory({ orderId }: { orderId?: number }) {
  const { width } = useWindowDimensions();
  if (useHasOrderFailed(orderId)) {
    return (
      <>
        {sadFace}
        <Message>Bạn đã thắng đấu giá, nhưng giao dịch không thành công.</Message>
      </>
    );
  }
  // The picture's box leaves 100 of the width free. With a window of 390 it is 290 wide and 66 *
  // 240 / 283, about 56, high; 'contain' fits the picture inside without distorting it.
  return (
    <>
      <Image
        resizeMode="contain"
        source={ImagesPNG.win_bidding}
        style={[styles.backdrop, { width: width - 100, height: (66 * (width - 150)) / 283 }]}
      />
      <Message style={styles.bold}>{'Chúc mừng bạn đấu giá\nthắng mặt hàng này.'}</Message>
    </>
  );
}

/**
 * `fill` takes all the free width, whereas `shrink` keeps a short name at its natural size and
 * gives way only for a long one. The backdrop is positioned absolutely, so it pushes no text
 * aside.
 */
const styles = StyleSheet.create({
  text: { color: AppColors.white, fontSize: FSize.S12, fontWeight: '600' },
  bold: { fontWeight: '700' },
  centered: { textAlign: 'center' },
  fill: { flex: 1 },
  shrink: { flexShrink: 1 },
  backdrop: { left: 0, position: 'absolute' },
});
