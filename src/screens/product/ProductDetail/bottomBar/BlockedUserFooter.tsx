/*
 * Shows a banner when a block stands between the viewer and the seller, and lets the viewer lift
 * his own. Unblocking sends the seller's id through useRequest, and on success calls the reload
 * from ProductDetailContext and shows a toast.
 */
import { use } from 'react';
import { StyleSheet } from 'react-native';

import { BlockedBanner } from '@/components/people/BlockedBanner';
import { useRequest } from '@/hooks/requests/useRequest';
import type { ProductDetailModel } from '@/models/products';
import { unblockUser } from '@/services/block/blockServices';
import { AppSpaces } from '@/theme/sizes';
import { failureToast } from '@/utils/functional/explainFailure';
import { showToastEx } from '@/utils/showToastEx';

import { ProductDetailContext } from '../ProductDetailContext';

const blockedByViewer = {
  title: 'Bạn đã chặn người dùng này.',
  text: 'Để tương tác được với người dùng này, vui lòng bấm nút bỏ chặn.',
};

const blockedBySeller = {
  title: 'Bạn đã bị chặn bởi người dùng này.',
  text: 'Bạn sẽ không thể tương tác với người dùng này được nữa.',
};

/**
 * Doesn't check that a block exists: whatever isn't the viewer's own block is worded as the
 * seller's, so the parent should render this only when there is one. If each has blocked the
 * other, the viewer's own block is shown, with its unblock action.
 */
export function BlockedUserFooter({ product, seller }: Pick<ProductDetailModel, 'product' | 'seller'>) {
  const { reload } = use(ProductDetailContext);
  const { send, sending } = useRequest(unblockUser, {
    name: 'Bỏ chặn',
    id: seller.id,
    onSuccess() {
      reload();
      showToastEx('Thao tác thành công!');
    },
    showFailure: failureToast('Xảy ra lỗi. Vui lòng thử lại'),
  });

  return (
    <BlockedBanner
      {...(product.isBlocked ? blockedByViewer : blockedBySeller)}
      canUnblock={product.isBlocked}
      isUnblocking={sending}
      style={styles.bar}
      onUnblock={() => seller.id && send(seller.id)}
    />
  );
}

const styles = StyleSheet.create({
  bar: { borderTopLeftRadius: AppSpaces.S32, borderTopRightRadius: AppSpaces.S32, paddingVertical: AppSpaces.S16 },
});
