/*
 * Builds an item's card from a picture with overlays and up to three lines of text: the name, the
 * price with the condition, and the distance with the views. Every value but the picture and its
 * size is optional, and a line disappears when it has nothing to show. The texts arrive already
 * formatted, so the card only arranges them. The small components below it draw single details and
 * rely on the card to mount them only when there is a value.
 */
import { memo } from 'react';
import { type ImageStyle, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { Icon } from '@/components/media/Icon';
import { Thumbnail } from '@/components/media/Thumbnail';
import { RowText } from '@/components/text/Text';
import type { SellingType } from '@/models/SellingType';
import { StaticView } from '@/platform/styles/staticViews';
import { AppColors, AppTheme } from '@/theme/colors';
import { S_WIDTH_8, S_WIDTH_24 } from '@/theme/scaling';
import { AppSpaces, FSize } from '@/theme/sizes';

import { CardAttributeTags } from './CardAttributeTags';
import { SellingTypeBadge } from './SellingTypeBadge';

export interface FeedProductCardProps {
  /**
   * Source of the card's picture, handed to `Thumbnail` unchanged.
   */
  thumbImage: string;
  /** Sets the image size. */
  style: StyleProp<ImageStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  /**
   * Without it the card is disabled and serves as display only.
   */
  onPress?: () => void;
  price?: string;
  name?: string;
  condition?: string;
  distance?: string;
  numberOfViews?: number;
  /**
   * Compared by reference in `memo`, like the styles and `onPress`: a new array with the same
   * contents still renders the card again.
   */
  attributes?: string[];
  sellingType?: SellingType;
  discountText?: string;
  audioUrl?: string;
  isSold?: boolean;
}

/** The card of one item in every list of items. */
export const FeedProductCard = memo(function FeedProductCard(props: FeedProductCardProps) {
  const { onPress, price, name, condition, distance, numberOfViews, discountText, isSold, audioUrl } = props;
  // Gathers the whole card into one spoken label, including what is otherwise shown only as an
  // icon or badge. Empty parts are filtered out, so a `discountText` of "20%" adds "Giảm 20%",
  // while 0 views add nothing instead of a stray "0".
  const label = [
    name,
    price,
    discountText && `Giảm ${discountText}`,
    condition,
    ...(props.attributes ?? []),
    distance,
    numberOfViews && `${numberOfViews} lượt xem`,
    audioUrl && 'Có giọng nói',
    props.sellingType === 'BIDDING' && 'Đấu giá',
    isSold && 'Đã bán',
  ];
  // The `!!` matters for `numberOfViews`: with no distance and 0 views, `distance ||
  // numberOfViews` is 0, which React would try to render as text directly inside a view. As false
  // it renders nothing, and the line's top margin goes too.
  return (
    <TouchableDebounce
      accessibilityLabel={label.filter(Boolean).join(', ')}
      activeOpacity={0.8}
      disabled={!onPress}
      onPress={onPress}
      style={[styles.card, props.containerStyle]}
    >
      <StaticView>
        <Thumbnail
          source={props.thumbImage}
          borderRadius={AppSpaces.S16}
          transition={200}
          style={[styles.image, props.style]}
        />
        <CardAttributeTags attributes={props.attributes} />
        {!!audioUrl && <Icon icon="record_voice_circle" size="large" color={null} style={styles.voice} />}
      </StaticView>
      <SellingTypeBadge sellingType={props.sellingType} discountText={discountText} isSold={isSold} />
      {!!name && (
        <RowText style={styles.name} numberOfLines={1}>
          {name}
        </RowText>
      )}
      {!!(price || condition) && (
        <StaticView style={styles.line}>
          {!!price && (
            <RowText style={styles.price} numberOfLines={1}>
              {price}
            </RowText>
          )}
          {!!condition && <ConditionTag condition={condition} />}
        </StaticView>
      )}
      {!!(distance || numberOfViews) && (
        <StaticView style={styles.line}>
          {!!distance && <CardDistance distance={distance} />}
          {!!numberOfViews && <CardViews numberOfViews={numberOfViews} />}
        </StaticView>
      )}
    </TouchableDebounce>
  );
});

/**
 * Its automatic left margin pushes it to the right end of the line, with or without a price. It
 * may shrink while the price may not, so a long condition is cut and the price stays whole.
 */
function ConditionTag({ condition }: { condition: string }) {
  return (
    <StaticView style={styles.condition}>
      <RowText style={styles.conditionText} numberOfLines={1}>
        {condition}
      </RowText>
    </StaticView>
  );
}

/**
 * Shrinks when the line is tight, so a long distance is truncated before the view count gives way.
 * The leading space in the text separates it from the pin, as this row has no gap.
 */
function CardDistance({ distance }: { distance: string }) {
  return (
    <StaticView style={styles.distance}>
      <Icon icon="place" size="small" color={AppColors.tertiary_grey_2} style={styles.place} />
      <RowText style={styles.detail} numberOfLines={1}>
        {` ${distance}`}
      </RowText>
    </StaticView>
  );
}

/**
 * Takes a required number because the card mounts it only for a count other than 0.
 */
function CardViews({ numberOfViews }: { numberOfViews: number }) {
  return (
    <StaticView style={styles.views}>
      <Icon accessibilityLabel="Lượt xem" icon="eye" size="small" color={AppColors.tertiary_grey_2} />
      <RowText style={styles.detail}>{` ${numberOfViews}`}</RowText>
    </StaticView>
  );
}

/**
 * The condition tag's radius is half its height, which makes its ends fully round at any scale.
 * `image` supplies only a background to show behind the picture; the size comes from the caller's
 * `style`, applied after it.
 */
const styles = StyleSheet.create({
  card: { borderRadius: AppSpaces.S16 },
  image: { backgroundColor: AppColors.tertiary_grey },
  voice: { position: 'absolute', right: AppSpaces.S8, top: AppSpaces.S8 },
  name: { fontSize: FSize.S12, fontWeight: '600', marginTop: AppSpaces.S4 },
  line: { alignItems: 'center', flexDirection: 'row', gap: AppSpaces.S8, marginTop: AppSpaces.S4 },
  price: { color: AppColors.black, flexShrink: 0, fontSize: FSize.S14, fontWeight: '700' },
  condition: {
    backgroundColor: AppTheme.colors.tertiary_light,
    borderRadius: S_WIDTH_24 / 2,
    flexShrink: 1,
    height: S_WIDTH_24,
    justifyContent: 'center',
    marginLeft: 'auto',
    paddingHorizontal: S_WIDTH_8,
  },
  conditionText: { color: AppTheme.colors.tertiary, fontSize: FSize.S12, fontWeight: '600' },
  distance: { alignItems: 'center', flexDirection: 'row', flexShrink: 1 },
  // Offsets the transparent padding in the pin icon.
  place: { marginLeft: -3 },
  views: { alignItems: 'center', flexDirection: 'row' },
  detail: { color: AppColors.tertiary_grey, flexShrink: 1, fontSize: FSize.S12 },
});
