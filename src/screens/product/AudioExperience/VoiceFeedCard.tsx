/*
 * Draws one feed page: the seller row on top, the photos in the middle, and below them the price,
 * name, stats and action buttons. The card holds no feed state; it reports presses and its own
 * mounting through the callbacks in its props. It is memoized, so the parent should pass callbacks
 * and a `size` whose identities are stable. Ownership is worked out here once and handed to the
 * seller row and the favourite button, and it also hides the offer button.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';

import { Text } from '@/components/DesignKit';
import { FavouriteButton } from '@/components/product/FavouriteButton';
import { ProductStatsRow } from '@/components/product/ProductStatsRow';
import { ProductVoteBar } from '@/components/product/ProductVoteBar';
import { CopyableText } from '@/components/text/CopyableText';
import { RoundButton } from '@/components/voice/RoundButton';
import { useMount } from '@/hooks/lifecycle/useMount';
import { useFavourite } from '@/hooks/product/useFavourite';
import type { ContentProductDetailModel, ProductDetailModel } from '@/models/products';
import { isSold } from '@/models/ProductStatus';
import { userProfileIdSelector } from '@/state/selectors';
import { AppColors } from '@/theme/colors';
import { priceFontSize } from '@/theme/scaling';
import { AppSpaces, FSize } from '@/theme/sizes';
import { formatFullPrice } from '@/utils/formatting';
import { showToastEx } from '@/utils/showToastEx';

import { VoiceFeedPhotos } from './VoiceFeedPhotos';
import { VoiceFeedSeller } from './VoiceFeedSeller';

/**
 * The measured area of the whole screen, safe-area insets included.
 */
export interface PageSize {
  width: number;
  height: number;
}

interface VoiceFeedCardProps {
  data: ProductDetailModel;
  size: PageSize;
  /**
   * Shows a spinner in the ask button. The feed sets it for the current page only.
   */
  isAsking: boolean;
  onAskPress: (item: ProductDetailModel) => void;
  onOfferPress: (item: ProductDetailModel) => void;
  onShowDetailPress: (item: ProductDetailModel) => void;
  /**
   * Called with the product's id when the card mounts; the feed uses it to request the following
   * item.
   */
  onMounted: (productId: number) => void;
}

/**
 * Shared by all cards, so the button gets the same object on every render.
 */
const SPINNER = { color: AppColors.black };

/**
 * The two block flags must be exactly false, so an item whose flags are missing takes no offers.
 * `hideMakeAnOffer` works the other way round: when it is missing, offers stay allowed.
 */
const takesOffers = ({
  sellingType,
  statusId,
  isBlocked,
  blockedByOther,
  hideMakeAnOffer,
}: ContentProductDetailModel) =>
  sellingType === 'PRIVATE' && !isSold(statusId) && isBlocked === false && blockedByOther === false && !hideMakeAnOffer;

/** One page of the voice feed. */
export const VoiceFeedCard = memo(function VoiceFeedCard(props: VoiceFeedCardProps) {
  const { data, size, isAsking, onAskPress, onOfferPress, onShowDetailPress, onMounted } = props;
  const { product, seller, images } = data;
  const { top, bottom } = useSafeAreaInsets();
  const userId = useSelector(userProfileIdSelector.selector, userProfileIdSelector.equalityFn);
  // The ids are compared as text because one may be a number and the other a string: 7 and "7"
  // match. Without the `!!userId` check, two undefined ids would both become "undefined" and count
  // as equal.
  const isOwner = !!userId && String(userId) === String(seller.id);
  // Requesting the successor at mount, not at display, gives it time to arrive before the user
  // turns the page. A repeated item does no harm, since `useVoiceItems` ignores an id that it has
  // already asked for.
  useMount(() => onMounted(product.id));

  // The result is spread on `FavouriteButton` below. The callback receives the new state and picks
  // the matching toast text.
  const favourite = useFavourite(product, isFavourite =>
    showToastEx(isFavourite ? 'Mặt hàng đã được lưu trong nhóm' : 'Mặt hàng đã được xoá khỏi nhóm', {
      boldLine: 'Mặt hàng yêu thích',
      position: 'bottom',
      shadow: false,
    }),
  );

  // Formatted ahead of the markup because the font size is computed from the same text that is
  // displayed.
  const price = formatFullPrice(product.price);
  // Common to the ask and offer buttons, so that they look and respond alike.
  const action = { size: AppSpaces.S40, color: AppColors.primary_yellow, noDebounce: true };

  // In React Native a fixed height includes the padding. The insets therefore shrink the content,
  // while the page stays exactly `size.height` tall, as the pager's offsets require.
  return (
    <View style={[size, { paddingTop: top, paddingBottom: bottom }]}>
      <VoiceFeedSeller data={data} isOwner={isOwner} isSignedIn={!!userId} />
      <VoiceFeedPhotos images={images} width={size.width} />
      <View style={styles.bottomRow}>
        <View style={styles.summary}>
          <View style={styles.title}>
            <Text numberOfLines={1} style={[styles.price, { fontSize: priceFontSize(price, FSize.S24, FSize.S18) }]}>
              {price}
            </Text>
            <CopyableText
              contentText={product.productName}
              numberOfLines={1}
              styleText={styles.name}
              onPress={() => onShowDetailPress(data)}
            />
          </View>
          <ProductStatsRow product={product} />
        </View>
        <View style={styles.actions}>
          <ProductVoteBar product={product} />
          <FavouriteButton {...favourite} isOwner={isOwner} />
          <RoundButton
            {...action}
            accessibilityLabel="Hỏi người bán"
            icon="chating"
            loading={isAsking}
            loadingProps={SPINNER}
            onPress={() => onAskPress(data)}
          />
          {!isOwner && takesOffers(product) && (
            <RoundButton
              {...action}
              accessibilityLabel="Trả giá"
              icon="priceTagAccepted"
              onPress={() => onOfferPress(data)}
            />
          )}
        </View>
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  bottomRow: { alignItems: 'flex-end', flexDirection: 'row' },
  // Leaves room for the feed's progress bar.
  summary: { flex: 1, paddingBottom: AppSpaces.S56 },
  title: { gap: AppSpaces.S4, marginLeft: AppSpaces.S16 },
  price: { color: AppColors.primary_green, fontWeight: '700' },
  name: { color: AppColors.white, fontSize: FSize.S16, fontWeight: '700' },
  actions: { alignItems: 'flex-end', gap: AppSpaces.S16, paddingBottom: AppSpaces.S8, paddingRight: AppSpaces.S16 },
});
