/*
 * Draws the product page's top bar: a back button, a centred name and price, and a menu once the
 * item has loaded. The scroll value drives the colours of the bar, its border and both texts, so
 * they appear together over the photos. The name can come from the route before the item does,
 * while the price waits for the item.
 */
import { memo } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { HitSlop } from '@/components/buttons/HitSlop';
import { Button } from '@/components/DesignKit';
import { animationColor } from '@/components/headers/animationColor';
import { ProductMoreMenu } from '@/components/product/ProductMoreMenu';
import type { ContentProductDetailModel } from '@/models/products';
import type { RouteParams } from '@/models/routes';
import { AppColors, AppTheme } from '@/theme/colors';
import { isNarrow } from '@/theme/scaling';
import { AppSpaces, fontFamily, FSize } from '@/theme/sizes';
import { formatMoneyVND } from '@/utils/formatting';
import { NavigationServices } from '@/utils/NavigationServices';

interface ProductDetailHeaderProps {
  /**
   * One instance for the page's life. Scrolling changes its inner value and not the prop, so it
   * gives `memo` no reason to render again.
   */
  scrollY: Animated.Value;
  infoLitleProduct: RouteParams['ProductDetail']['productLitleInfo'];
  product?: ContentProductDetailModel;
  isOwner: boolean;
}

/**
 * Picks the amount by how the item is sold: the current price if there is a `biddingInfo`, the
 * plain price if not.
 */
function priceText({ sellingType, biddingInfo, price }: ContentProductDetailModel): string {
  // An item open to offers has a `biddingInfo` too, if only to count them.
  if (sellingType === 'PUBLIC_OFFER' && !biddingInfo?.currentPrice) {
    return 'Tự do trả giá';
  }
  // A `biddingInfo` without a current price gives 0 and does not fall back to `price`: with price
  // 500000 and an empty `biddingInfo`, the result is the text for 0.
  return formatMoneyVND((biddingInfo ? biddingInfo.currentPrice : price) ?? 0);
}

/** "transparent" is black, which would turn a light colour grey halfway through the blend. */
const CLEAR = 'rgba(255, 255, 255, 0)';

/** Floats over the photos, and becomes a solid bar with the name and price as the page scrolls. */
export const ProductDetailHeader = memo(function ProductDetailHeader({
  scrollY,
  infoLitleProduct,
  product,
  isOwner,
}: ProductDetailHeaderProps) {
  const { top } = useSafeAreaInsets();
  // Each call ties one colour to the same scroll value, starting from transparent white.
  const fadeTo = (color: string) => animationColor(scrollY, CLEAR, color);
  // The same room is kept on both sides, so the title stays centred on the screen although the
  // menu side is wider than the back button. A narrow screen uses S56 for owners and others alike.
  const sideRoom = isNarrow ? AppSpaces.S56 : isOwner ? 126 : 100;
  const line = { allowFontScaling: false, numberOfLines: 1 };

  // The route's name wins over the loaded one, so a title already on show doesn't change when the
  // item arrives. The title is hidden from screen readers.
  return (
    <Animated.View
      style={[
        styles.bar,
        {
          backgroundColor: fadeTo(AppColors.white),
          borderBottomColor: fadeTo(AppTheme.colors.tertiary_light_inactive),
          paddingTop: top + AppSpaces.S8,
        },
      ]}
    >
      <Button
        accessibilityLabel="Quay lại"
        buttonColor={AppColors.white}
        buttonStyle={styles.back}
        height={AppSpaces.S40}
        hitSlop={HitSlop}
        iconName="arrow_back"
        onPress={() => NavigationServices.goBack()}
      />
      <View aria-hidden style={[styles.title, { left: sideRoom, right: sideRoom }]}>
        <Animated.Text {...line} style={[styles.name, { color: fadeTo(AppTheme.colors.secondary) }]}>
          {infoLitleProduct?.productName || product?.productName}
        </Animated.Text>
        <Animated.Text {...line} style={[styles.price, { color: fadeTo(AppColors.primary_green) }]}>
          {product && priceText(product)}
        </Animated.Text>
      </View>
      {product && <ProductMoreMenu isOwner={isOwner} product={product} />}
    </Animated.View>
  );
});

/**
 * `as const` keeps '700' and 'center' as literal types; widened to `string`, they would not fit
 * the text style types.
 */
const titleLine = { fontFamily, fontWeight: '700', textAlign: 'center' } as const;

/**
 * The bar and its title are both positioned absolutely: the bar takes no height from the page, and
 * the title takes no part in the row's spacing, which leaves the two buttons at the edges.
 */
const styles = StyleSheet.create({
  bar: {
    borderBottomWidth: StyleSheet.hairlineWidth,
    flexDirection: 'row',
    justifyContent: 'space-between',
    left: 0,
    paddingBottom: AppSpaces.S8,
    position: 'absolute',
    right: 0,
    top: 0,
  },
  back: { marginLeft: AppSpaces.S8, width: AppSpaces.S40 },
  title: { bottom: AppSpaces.S6, position: 'absolute' },
  name: { ...titleLine, fontSize: FSize.S16, lineHeight: 24 },
  price: { ...titleLine, fontSize: FSize.S14, lineHeight: 20 },
});
