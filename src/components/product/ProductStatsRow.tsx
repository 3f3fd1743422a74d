/*
 * Draws a line of small figures about an item: where it is, how often it was viewed and, for two
 * of the selling types, how many chats or offers it has. The values are read from the product on
 * each render and drawn by a shared icon-and-text pair. Only the offers entry can be pressed, and
 * only when a handler is given.
 */
import { StyleSheet, View } from 'react-native';

import { HitSlop } from '@/components/buttons/HitSlop';
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { Icon, type IconName } from '@/components/media/Icon';
import { Text } from '@/components/text/Text';
import { useIsVerifyLocale } from '@/hooks/locale/useIsVerifyLocale';
import type { ContentProductDetailModel } from '@/models/products';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { distanceFormat } from '@/utils/formatting';

interface ProductStatsRowProps {
  product: ContentProductDetailModel;
  /** Opens the offers of an item that is open to them. Without it their number is plain text. */
  onOffersPress?: () => void;
}

/** An item's place, its views and, depending on the selling type, its conversations or offers. */
export function ProductStatsRow({ product, onOffersPress }: ProductStatsRowProps) {
  const { distance, areaText, sellingType } = product;
  // The hook comes first in the condition so that it runs on every render. The `typeof` test keeps
  // a distance of 0, which a truthiness test would replace with the area's name.
  const place = useIsVerifyLocale() && typeof distance === 'number' ? distanceFormat(distance) : areaText;
  const views = product.views ?? 0;
  const chats = product.chatCount ?? 0;
  const offers = product.biddingInfo?.bidNumber ?? 0;

  // `!!place` turns an empty string into `false`, since React Native doesn't allow a bare string
  // inside a `View`. Only the place may shrink, so a long one gives way to the counts.
  // `accessible` merges an icon and its number into one element that is read by its label.
  return (
    <View style={styles.row}>
      {!!place && (
        <View style={[styles.entry, styles.shrinking]}>
          <Stat icon="place" value={place} />
        </View>
      )}
      <View accessible accessibilityLabel={`${views} lượt xem`} style={styles.entry}>
        <Stat icon="eye" value={views} />
      </View>
      {sellingType === 'PRIVATE' && (
        <View accessible accessibilityLabel={`${chats} cuộc trò chuyện`} style={styles.entry}>
          <Stat icon="chating" value={chats} />
        </View>
      )}
      {sellingType === 'PUBLIC_OFFER' && (
        <TouchableDebounce
          accessibilityLabel={`${offers} lượt trả giá`}
          disabled={!onOffersPress}
          hitSlop={HitSlop}
          style={styles.entry}
          onPress={onOffersPress}
        >
          <Stat icon="price_tag" value={offers} />
        </TouchableDebounce>
      )}
    </View>
  );
}

/**
 * Returns a fragment, so the icon and the text become direct children of the caller's entry and
 * take its row layout and gap.
 */
function Stat({ icon, value }: { icon: IconName; value: string | number }) {
  return (
    <>
      <Icon color={AppColors.tertiary_grey_2} icon={icon} size={AppSpaces.S20} />
      <Text ellipsizeMode="middle" numberOfLines={1} style={[styles.value, styles.shrinking]}>
        {value}
      </Text>
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: AppSpaces.S16, marginHorizontal: AppSpaces.S16, marginTop: AppSpaces.S16 },
  entry: { alignItems: 'center', flexDirection: 'row', gap: AppSpaces.S4 },
  shrinking: { flexShrink: 1 },
  value: { color: AppColors.tertiary_grey, fontSize: FSize.S12 },
});
