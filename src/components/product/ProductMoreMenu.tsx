/*
 * Joins an item's More button to the action sheet that it opens. The button opens the sheet
 * through a ref, and the sheet reports a key that is turned into a screen, which receives the
 * item's id.
 */
import { useRef } from 'react';
import { Keyboard } from 'react-native';

import type { ActionSheetRef } from '@/components/sheets/ActionSheet';
import type { ContentProductDetailModel } from '@/models/products';
import { PRODUCT_STATUS } from '@/models/ProductStatus';
import { NavigationServices } from '@/utils/NavigationServices';

import { MoreButton, type MoreButtonProps } from './MoreButton';
import { ProductOwnerActionSheet, ProductViewerActionSheet } from './productActionSheets';

export interface ProductMoreMenuProps extends Omit<MoreButtonProps, 'onMoreActionPress'> {
  product: ContentProductDetailModel;
  isOwner: boolean;
}

const ROUTES = { EDIT: 'ProductEditting', CONFIRM_SALE: 'MySellingMarkAsSold', REPORT: 'ReportProduct' } as const;

/** An item's More button with the owner's or the visitor's sheet. An item that awaits photos or review has none. */
export function ProductMoreMenu({ product, isOwner, ...buttonProps }: ProductMoreMenuProps) {
  const sheet = useRef<ActionSheetRef>(null);
  // The falsy test covers status 0 as well as a missing status.
  if (!product.statusId || product.statusId === PRODUCT_STATUS.DANG_DUOC_KIEM_DUYET) {
    return null;
  }

  // The keys that the sheets report must exist in `ROUTES`, which the parameter's type enforces.
  const openScreen = (key: keyof typeof ROUTES) => {
    Keyboard.dismiss();
    NavigationServices.navigate(ROUTES[key], { productId: product.id });
  };

  // Both sheets can share one ref because only one of them is mounted at a time.
  return (
    <>
      <MoreButton {...buttonProps} onMoreActionPress={() => sheet.current?.open()} />
      {isOwner ? (
        <ProductOwnerActionSheet ref={sheet} product={product} onSelection={openScreen} />
      ) : (
        <ProductViewerActionSheet ref={sheet} onSelection={openScreen} />
      )}
    </>
  );
}
