import { use, useState } from 'react';
import { StyleSheet } from 'react-native';

import { BlockedBanner } from '@/components/people/BlockedBanner';
import { useRequest } from '@/hooks/requests/useRequest';
import type { ProductDetailModel } from '@/models/products';
import { blockInteractService } from '@/services/block/blockServices';
import { AppSpaces } from '@/theme/sizes';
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

export function BlockedUserFooter({ product, seller }: Pick<ProductDetailModel, 'product' | 'seller'>) {
  const { reload } = use(ProductDetailContext);
  // The call is a toggle, so a second press before the item has reloaded would block the seller again.
  const [unblocked, setUnblocked] = useState<typeof product>();
  const { send, sending } = useRequest(blockInteractService, {
    name: 'Bỏ chặn',
    id: seller.id,
    onSuccess() {
      setUnblocked(product);
      reload();
      showToastEx('Thao tác thành công!');
    },
    showFailure: () => showToastEx('Xảy ra lỗi. Vui lòng thử lại'),
  });
  const unblock = () => (unblocked === product ? reload() : seller.id && send(seller.id));

  return (
    <BlockedBanner
      {...(product.isBlocked ? blockedByViewer : blockedBySeller)}
      canUnblock={product.isBlocked}
      isUnblocking={sending}
      style={styles.bar}
      onUnblock={unblock}
    />
  );
}

const styles = StyleSheet.create({
  bar: { borderTopLeftRadius: AppSpaces.S32, borderTopRightRadius: AppSpaces.S32, paddingVertical: AppSpaces.S16 },
});
