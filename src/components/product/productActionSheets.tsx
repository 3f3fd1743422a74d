/*
 * Two ready-made menus on top of `ActionSheet`, one for the product's owner and one for a viewer.
 * The parent opens them through `ref` and learns the pressed row's key through `onSelection`,
 * while the rows are fixed here.
 */
import { memo } from 'react';

import { iconsPNG } from '@/assets/iconsPNG';
import { ActionSheet, type ActionSheetProps } from '@/components/sheets/ActionSheet';
import type { ContentProductDetailModel } from '@/models/products';
import { PRODUCT_STATUS } from '@/models/ProductStatus';
import { AppColors } from '@/theme/colors';

type SheetProps<Key> = Pick<ActionSheetProps<Key>, 'ref' | 'onSelection'>;

export const ProductOwnerActionSheet = memo(function ProductOwnerActionSheet({
  product,
  ...sheet
}: SheetProps<'EDIT' | 'CONFIRM_SALE'> & { product: ContentProductDetailModel }) {
  // With any other status the rows stay visible but can't be pressed.
  const disabled = product.statusId !== PRODUCT_STATUS.DANG_BAN;
  const rows = [
    { key: 'EDIT', title: 'Chỉnh sửa mặt hàng', icon: 'settings', disabled },
    { key: 'CONFIRM_SALE', title: 'Xác nhận đã bán', icon: iconsPNG.receipt, disabled },
  ] as const;
  return <ActionSheet {...sheet} rows={rows} />;
});

/**
 * Needs nothing from the props, so every render can pass the same array.
 */
const VIEWER_ROWS = [
  { key: 'REPORT', title: 'Báo cáo mặt hàng', icon: 'sentiment_very_dissatisfied', color: AppColors.error },
] as const;

export const ProductViewerActionSheet = memo(function ProductViewerActionSheet(sheet: SheetProps<'REPORT'>) {
  return <ActionSheet {...sheet} rows={VIEWER_ROWS} title="Công cụ hỗ trợ" />;
});
