/*
 * Draws one suggested seller as a card: avatar, name, rating and follow button on top, then
 * distance and trade counts, then product thumbnails. The seller object is split among small
 * components, while the follow state comes from a hook keyed by the user id and not from the
 * seller object. Tapping the avatar or the thumbnails opens the same profile.
 */
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { TouchableDebounce } from '@/components/CommonComponents';
import { Avatar, Button, Icon, Row, SeparatorLine, Text } from '@/components/DesignKit';
import { useFollow } from '@/hooks/people/useFollow';
import type { NearbySeller } from '@/services/product/productTypes';
import { AppColors, AppTheme } from '@/theme/colors';
import { Dimens } from '@/theme/scaling';
import { AppSpaces, FSize } from '@/theme/sizes';
import { ceilDistance } from '@/utils/formatting';

import { openSeller } from './openSeller';
import { SellerProductThumbs } from './SellerProductThumbs';

/**
 * Memo skips a render while the seller object is the same reference, so an update must pass a new
 * object and not change the old one in place.
 */
export const SellerNearMeCard = memo(function SellerNearMeCard({ seller }: { seller: NearbySeller }) {
  const { userId, avatar, fullname, distance, soldNumber, buyNumber, thumbs, saleNumber } = seller;
  // The double negation matters: a distance of 0 would otherwise be rendered as a bare number
  // outside a Text, which React Native rejects. A zero or missing distance hides both the icon and
  // the text, while missing trade counts are shown as 0.
  return (
    <View role="group" accessibilityLabel={fullname} style={styles.card}>
      <Row style={styles.top}>
        <TouchableDebounce accessibilityLabel={fullname} onPress={() => openSeller(userId)}>
          <Avatar source={{ uri: avatar }} />
        </TouchableDebounce>
        <View style={styles.person}>
          <Text numberOfLines={1} style={styles.name}>
            {fullname}
          </Text>
          <RatingLine {...seller} />
        </View>
        <FollowButton userId={userId} />
      </Row>
      <SeparatorLine />
      <Row>
        {!!distance && (
          <>
            <Icon icon="routeDashed" size="small" color={AppColors.tertiary_grey} style={styles.route} />
            <Text style={[styles.grey, styles.distance]}>{`< ${ceilDistance(distance)}km`}</Text>
          </>
        )}
        <Text style={styles.grey}>{`•  Đã bán ${soldNumber ?? 0}  •  Đã mua ${buyNumber ?? 0}  `}</Text>
      </Row>
      <SellerProductThumbs thumbs={thumbs} saleNumber={saleNumber} userId={userId} />
    </View>
  );
});

/**
 * The number of ratings decides whether a score is shown at all. A rating of 4.666 from 3 people
 * reads "4.7 (3)". A missing rating becomes NaN, which fails the comparison with 0, so the score
 * falls back to a plain 0 and never prints "NaN".
 */
function RatingLine({ rating, numberOfRating }: NearbySeller) {
  const stars = Number(rating);
  return (
    <Row style={styles.ratingLine}>
      <Icon icon="star" size="small" color={numberOfRating ? AppColors.primary_yellow : AppColors.tertiary_grey_2} />
      {numberOfRating ? (
        <Text style={styles.grey}>
          <Text style={styles.rating}>{stars > 0 ? stars.toFixed(1) : 0}</Text> ({numberOfRating})
        </Text>
      ) : (
        <Text numberOfLines={1} style={[styles.grey, styles.unrated]}>
          Chưa có đánh giá
        </Text>
      )}
    </Row>
  );
}

/**
 * Keeps the button from shrinking while it loads, by remembering its first measured width as a
 * minimum.
 */
function FollowButton({ userId }: Pick<NearbySeller, 'userId'>) {
  const { followed, loading, toggle } = useFollow(userId);
  // The spinner is narrower than the title.
  const [minWidth, setMinWidth] = useState(0);
  // Only the first non-zero width is kept. If the title first measures 90, a later layout of 40
  // leaves minWidth at 90. The longer title can still widen the button, since this is a minimum
  // and not a fixed width.
  return (
    <Button
      title={followed ? 'Đã quan tâm' : 'Quan tâm'}
      type={followed ? 'outline' : 'solid'}
      height="32"
      loading={loading}
      buttonStyle={[styles.follow, { minWidth }]}
      onLayout={({ nativeEvent }) => setMinWidth(measured => measured || nativeEvent.layout.width)}
      onPress={toggle}
    />
  );
}

/**
 * The card is at most 308 wide and narrower on small screens. The width is worked out once, when
 * the module loads. In the line of counts, distance overrides the flexShrink of grey, so the
 * distance keeps its full width and the trade counts give way.
 */
const styles = StyleSheet.create({
  card: {
    backgroundColor: AppColors.white,
    borderColor: AppTheme.colors.tertiary_grey,
    borderRadius: AppSpaces.S16,
    borderWidth: 1,
    gap: AppSpaces.S10,
    padding: AppSpaces.S12,
    width: Math.min(308, Dimens.width - AppSpaces.S32),
  },
  top: { gap: AppSpaces.S8 },
  person: { flex: 1 },
  name: { fontWeight: '600' },
  ratingLine: { gap: AppSpaces.S4 },
  rating: { color: AppColors.primary_green, fontSize: FSize.S12, fontWeight: '600' },
  unrated: { fontSize: FSize.S10 },
  grey: { color: AppColors.tertiary_grey, flexShrink: 1, fontSize: FSize.S12 },
  route: { marginRight: AppSpaces.S4 },
  distance: { flexShrink: 0, marginRight: AppSpaces.S6 },
  follow: { paddingHorizontal: AppSpaces.S12 },
});
