import { use, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button, Icon, Row, Text } from '@/components/DesignKit';
import { useRequest } from '@/hooks/requests/useRequest';
import type { ProductDetailModel } from '@/models/products';
import { blockInteractService } from '@/services/block/blockServices';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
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
  const { send, sending } = useRequest(
    blockInteractService,
    () => {
      setUnblocked(product);
      reload();
      showToastEx('Thao tác thành công!');
    },
    () => showToastEx('Xảy ra lỗi. Vui lòng thử lại'),
  );
  const unblock = () => (unblocked === product ? reload() : seller.id && send(seller.id));
  const { title, text } = product.isBlocked ? blockedByViewer : blockedBySeller;

  return (
    <Row style={styles.bar}>
      <Icon color={AppColors.white} icon="blocked" />
      <View style={styles.texts}>
        <Text style={styles.title}>{title}</Text>
        <Text style={styles.text}>{text}</Text>
      </View>
      {!!product.isBlocked && (
        <Button
          buttonColor={AppColors.white}
          buttonStyle={styles.button}
          height="32"
          loading={sending}
          title="Bỏ chặn"
          onPress={unblock}
        />
      )}
    </Row>
  );
}

const styles = StyleSheet.create({
  bar: {
    backgroundColor: AppColors.primary_pink,
    borderTopLeftRadius: AppSpaces.S32,
    borderTopRightRadius: AppSpaces.S32,
    gap: AppSpaces.S12,
    paddingHorizontal: AppSpaces.S20,
    paddingVertical: AppSpaces.S16,
  },
  texts: { flex: 1 },
  title: { color: AppColors.white, fontWeight: '700' },
  text: { color: AppColors.white, fontSize: FSize.S12 },
  button: { minWidth: AppSpaces.S88 },
});
