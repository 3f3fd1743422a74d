/*
 * Mounts the offers sheet a short while after the product is known and feeds it from the product
 * detail. It decides whether the viewer may make an offer and expands the sheet when the open
 * event reaches the focused page.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import type { ViewProps } from 'react-native';

import { openMakeOffer } from '@/flows/product/openMakeOffer';
import { useAppEvent } from '@/hooks/navigation/useAppEvent';
import type { ProductDetailModel } from '@/models/products';
import { isOnSale } from '@/models/ProductStatus';
import { AppEvents } from '@/utils/AppEvents';

import { DropPriceListSheet } from './DropPriceListSheet';
import type { PeekingSheetRef } from './PeekingSheet';

interface PublicOfferSectionProps extends Pick<ProductDetailModel, 'product' | 'seller'> {
  isOwner: boolean;
  onHeaderLayout: ViewProps['onLayout'];
}

const SHOW_DELAY_MS = 1500;

/** The offers on a free-bargaining item, shown once the page has settled. */
export function PublicOfferSection({ product, seller, isOwner, onHeaderLayout }: PublicOfferSectionProps) {
  const navigation = useNavigation();
  // Null until the sheet is mounted, so an open event that arrives during the delay is dropped.
  const sheet = useRef<PeekingSheetRef>(null);
  const [isShown, setShown] = useState(false);

  // The delay starts once the product has an id; a new id or an unmount cancels a pending timer.
  // Once shown, the section stays shown, even if the product changes.
  useEffect(() => {
    if (product.id) {
      const timer = setTimeout(() => setShown(true), SHOW_DELAY_MS);
      return () => clearTimeout(timer);
    }
  }, [product.id]);

  // Other items' pages below this one hear the event too.
  useAppEvent(AppEvents.PRODUCT_DETAIL_OPEN_FREEDOM_OFFER_LIST, () => navigation.isFocused() && sheet.current?.open());

  // An owner can't make an offer whatever the status, and a block in either direction rules it out
  // as well. Without publicOfferInfo the count and the price are both 0.
  return (
    isShown && (
      <DropPriceListSheet
        ref={sheet}
        productId={product.id}
        isOwner={isOwner}
        canOffer={!isOwner && isOnSale(product.statusId) && !product.isBlocked && !product.blockedByOther}
        joinedDropPriceNumber={product.publicOfferInfo?.offerNumber ?? 0}
        offerPrice={product.publicOfferInfo?.offerPrice ?? 0}
        onHeaderLayout={onHeaderLayout}
        onPressOfferHandle={() => openMakeOffer({ product, seller })}
      />
    )
  );
}
