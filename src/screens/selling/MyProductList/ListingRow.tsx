/*
 * Renders one of the seller's listings with thumbnail, price, name and counts, and opens the
 * product when pressed. The press target is a transparent button that fills the row behind the
 * content, so touches have to fall through to it. Plain content therefore ignores touches, and the
 * containers around `action` use `box-none`, which ignores touches on themselves but lets the
 * action button receive its own. A new wrapper around `action` needs the same treatment, or it
 * blocks part of the row.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { TouchableDebounce } from '@/components/CommonComponents';
import { Icon, Thumbnail } from '@/components/DesignKit';
import type { IconName } from '@/components/media/Icon';
import { RowText } from '@/components/text/Text';
import { openProduct } from '@/flows/product/openProduct';
import type { MySellingListModel } from '@/models/products';
import type { SellingType } from '@/models/SellingType';
import { StaticView } from '@/platform/styles/staticViews';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { logEvent } from '@/utils/analytics';
import { formatFullPrice } from '@/utils/formatting';

interface ListingRowProps {
  item: MySellingListModel;
  /**
   * Adds a chip after the price, whatever the selling type is.
   */
  isNegotiable?: boolean;
  /** A button beside the name. */
  action: ReactNode;
  /** Shown under the row. */
  children?: ReactNode;
}

export function ListingRow({ item, isNegotiable, action, children }: ListingRowProps) {
  // `areaText` is shown only up to its first comma: "Quận 1, Hồ Chí Minh" becomes "Quận 1". A
  // missing text or an empty first part gets the fallback wording.
  const { id, thumbImage, productName, price, sellingType, areaText } = item;
  // Missing counts show as 0, both on screen and in the spoken label.
  const views = item.views ?? 0;
  const chats = item.chatCount ?? 0;
  const isPublicOffer = sellingType === 'PUBLIC_OFFER';
  // An open offer has no fixed price, so words take its place. The same text serves the button's
  // accessibility label, so what is read out matches what is seen.
  const priceText = isPublicOffer ? 'Trả giá tự do' : formatFullPrice(price);

  // The press is logged even when the item has no id, but only an item with an id can be opened.
  // The thumbnail and name already at hand are passed along with the id.
  const open = () => {
    logEvent({ name: 'click_my_selling_item' });
    if (id) {
      openProduct(id, { thumbImage, productName });
    }
  };

  // The row's own button lies behind its content, because a button inside a button is lost to screen readers.
  return (
    <View style={styles.row}>
      <TouchableDebounce
        accessibilityLabel={`${productName ?? ''}, ${priceText}, ${views} lượt xem, ${chats} cuộc trò chuyện`}
        style={StyleSheet.absoluteFill}
        onPress={open}
      />
      <View style={styles.summary}>
        <View style={styles.untouchable}>
          <Thumbnail source={{ uri: thumbImage }} width={56} height={70} />
          <SellingTypeBadge type={sellingType} />
        </View>
        <View style={styles.texts}>
          <View style={[styles.line, styles.priceLine, styles.untouchable]}>
            {isPublicOffer ? (
              <Chip text={priceText} />
            ) : (
              <RowText numberOfLines={1} style={styles.price}>
                {priceText}
              </RowText>
            )}
            {isNegotiable && <Chip text="Cho trả giá" />}
          </View>
          <View style={styles.nameLine}>
            <View style={[styles.nameBox, styles.untouchable]}>
              <RowText numberOfLines={1} style={styles.name}>
                {productName ?? ''}
              </RowText>
            </View>
            {action}
          </View>
          <View style={[styles.line, styles.untouchable]}>
            <Stat icon="place" text={areaText?.split(',')[0] || 'Không xác định'} />
            <Stat icon="eye" text={String(views)} />
            <Stat icon="chating" text={String(chats)} />
          </View>
        </View>
      </View>
      <View style={styles.untouchable}>{children}</View>
    </View>
  );
}

/**
 * Marks auctions and open offers on the thumbnail's corner. Other types, and a missing one, give
 * false, which React renders as nothing.
 */
function SellingTypeBadge({ type }: { type?: SellingType }) {
  if (type === 'BIDDING') {
    // Here the label is on the icon and the frame is drawn by the view around it; the open offer's
    // tag below is a bare icon that takes the badge styles directly.
    return (
      <StaticView style={[styles.badge, styles.auctionBadge]}>
        <Icon accessibilityLabel="Đấu giá" icon="bidding_icon" size="small" color={AppColors.primary_green} />
      </StaticView>
    );
  }
  // `color={null}` is passed in place of a colour, unlike the tinted auction icon above.
  return type === 'PUBLIC_OFFER' && <Icon icon="sale_tag" color={null} style={[styles.badge, styles.offerBadge]} />;
}

/**
 * Used for the open offer's wording and for the negotiable mark, which can stand side by side.
 */
const Chip = ({ text }: { text: string }) => (
  <StaticView style={styles.chip}>
    <RowText style={styles.chipText}>{text}</RowText>
  </StaticView>
);

/**
 * Takes text rather than a number, so the counts are converted by the caller. Both the box and its
 * text can shrink, so a long place name is cut to one line instead of pushing the counts out of
 * the row.
 */
const Stat = ({ icon, text }: { icon: IconName; text: string }) => (
  <StaticView style={styles.stat}>
    <Icon icon={icon} size="small" color={AppColors.tertiary_grey_2} />
    <RowText numberOfLines={1} style={styles.statText}>
      {text}
    </RowText>
  </StaticView>
);

/**
 * `pointerEvents` is set through styles here, and the touch handling of the row depends on it:
 * `untouchable` goes on content, `box-none` on `summary`, `texts` and `nameLine`, the three
 * containers that lead to the action. The row's `children` are untouchable too, so a button placed
 * there would not react. `nameBox` takes the free width, which keeps the action at the right edge
 * however short the name is.
 */
const styles = StyleSheet.create({
  row: {
    borderBottomColor: AppColors.tertiary_grey_3,
    borderBottomWidth: 1,
    paddingHorizontal: AppSpaces.S16,
    paddingVertical: AppSpaces.S14,
  },
  untouchable: { pointerEvents: 'none' },
  summary: { alignItems: 'center', flexDirection: 'row', gap: AppSpaces.S12, pointerEvents: 'box-none' },
  texts: { flex: 1, pointerEvents: 'box-none' },
  line: { alignItems: 'center', flexDirection: 'row', gap: AppSpaces.S8 },
  // On a narrow screen a long price puts the chip on a line of its own.
  priceLine: { flexWrap: 'wrap', marginBottom: AppSpaces.S4, rowGap: AppSpaces.S2 },
  nameLine: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: AppSpaces.S8,
    height: AppSpaces.S32,
    pointerEvents: 'box-none',
  },
  nameBox: { flex: 1 },
  name: { fontWeight: '700' },
  price: { color: AppColors.primary_green, flexShrink: 1, fontWeight: '700' },
  chip: {
    backgroundColor: AppColors.secondary_green,
    borderRadius: AppSpaces.S12,
    height: AppSpaces.S24,
    justifyContent: 'center',
    paddingHorizontal: AppSpaces.S8,
  },
  chipText: { color: AppColors.primary_green, fontSize: FSize.S12, fontWeight: '600' },
  stat: { alignItems: 'center', flexDirection: 'row', flexShrink: 1, gap: AppSpaces.S4, marginRight: AppSpaces.S4 },
  statText: { color: AppColors.tertiary_grey, flexShrink: 1, fontSize: FSize.S12 },
  badge: { left: 2, position: 'absolute', top: -2, width: 24 },
  offerBadge: { height: 30 },
  auctionBadge: {
    alignItems: 'center',
    backgroundColor: AppColors.white,
    borderColor: AppColors.tertiary_grey_3,
    borderRadius: AppSpaces.S4,
    borderWidth: 1,
    height: 24,
    justifyContent: 'center',
  },
});
