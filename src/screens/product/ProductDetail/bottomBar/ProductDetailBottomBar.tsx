/*
 * Picks one bar for the item by a fixed precedence and renders it, while its colour goes up to the
 * parent for the area below. The choice is made once per render as a name, and that name drives
 * both the colour and the switch, so the two can't disagree. In a private sale the footer's
 * measured height also tells the message pill how far to rise.
 */
import { memo, use, useLayoutEffect, useState } from 'react';
import { View } from 'react-native';
import { useSelector } from 'react-redux';

import type { ContentProductDetailModel, ProductDetailModel } from '@/models/products';
import { userProfileIdSelector } from '@/state/selectors';
import { AppColors } from '@/theme/colors';

import { BiddingFooter } from '../auction/BiddingFooter';
import { ProductDetailContext } from '../ProductDetailContext';

import { BlockedUserFooter } from './BlockedUserFooter';
import { PrivateSaleFooter } from './PrivateSaleFooter';
import { StatusMessageTicker } from './StatusMessageTicker';
import { hasStatusNotice, StatusNotice } from './StatusNotice';

interface ProductDetailBottomBarProps extends Pick<ProductDetailModel, 'product' | 'seller'> {
  isOwner: boolean;
  /** Reports the bar's colour, for the safe area under it. */
  onBackgroundChange: (color: string) => void;
}

const colors = {
  notice: AppColors.primary_green,
  blocked: AppColors.primary_pink,
  auction: AppColors.primary_green,
  privateSale: AppColors.white,
  none: AppColors.white,
};

/**
 * The order is the rule: an item that is under review and blocked gets the notice. An auction seen
 * by its owner or without a viewer id matches neither selling type below and ends as 'none'.
 */
function chooseBar({ statusId, isBlocked, blockedByOther, sellingType }: ContentProductDetailModel, isBuyer: boolean) {
  if (hasStatusNotice(statusId)) {
    return 'notice';
  }
  if (isBlocked || blockedByOther) {
    return 'blocked';
  }
  if (sellingType === 'BIDDING' && isBuyer) {
    return 'auction';
  }
  return sellingType === 'PRIVATE' ? 'privateSale' : 'none';
}

/** The one bar that the item's status, block state and selling type allow. */
export const ProductDetailBottomBar = memo(function ProductDetailBottomBar({
  product,
  seller,
  isOwner,
  onBackgroundChange,
}: ProductDetailBottomBarProps) {
  // Stays 0 until the private sale footer has been laid out; the pill takes no part in the
  // measurement, being positioned absolutely.
  const [height, setHeight] = useState(0);
  const { reload, onUpdateBiddingInfo } = use(ProductDetailContext);
  const viewerId = useSelector(userProfileIdSelector.selector, userProfileIdSelector.equalityFn);
  const bar = chooseBar(product, !!viewerId && !isOwner);
  // A layout effect runs before the paint, so the area below never shows the previous bar's colour
  // for a frame.
  useLayoutEffect(() => onBackgroundChange(colors[bar]), [bar, onBackgroundChange]);

  switch (bar) {
    case 'notice':
      return <StatusNotice isOwner={isOwner} product={product} />;
    case 'blocked':
      return <BlockedUserFooter product={product} seller={seller} />;
    case 'auction':
      return (
        <BiddingFooter product={product} seller={seller} onRefresh={reload} onUpdateBiddingInfo={onUpdateBiddingInfo} />
      );
    case 'privateSale':
      return (
        <View onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
          <PrivateSaleFooter isOwner={isOwner} product={product} seller={seller} />
          <StatusMessageTicker contents={product.statusMessages ?? []} distance={height} />
        </View>
      );
    case 'none':
      return null;
  }
});
