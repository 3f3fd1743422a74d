/*
 * Shows the seller's listings of type `APPROVING` and gives a row a button that depends on its
 * status. `useListings` supplies the paged source and a `refresh`, which travels down through the
 * row to the button as `onDeleted`. A successful deletion therefore reloads the first page and the
 * counters instead of taking the row out locally.
 */
import { useCallback } from 'react';
import { StyleSheet } from 'react-native';

import { Button } from '@/components/DesignKit';
import { ProductStatusReasonBanner } from '@/components/product/ProductStatusReasonBanner';
import { useRequest } from '@/hooks/requests/useRequest';
import { RefusalError } from '@/models/ApiError';
import type { MySellingListModel } from '@/models/products';
import { PRODUCT_STATUS } from '@/models/ProductStatus';
import { deleteASellingProductService } from '@/services/product/productServices';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { failureToast } from '@/utils/functional/explainFailure';
import { NavigationServices } from '@/utils/NavigationServices';
import { showToastEx } from '@/utils/showToastEx';

import { ListingList } from './ListingList';
import { ListingRow } from './ListingRow';
import { useListings } from './useListings';

const EMPTY = { title: 'Không có mặt hàng bị ẩn', message: 'Không có mặt hàng nào của bạn bị ẩn.' };

export function MyPendingList() {
  const source = useListings('APPROVING');
  const { refresh } = source;
  // Memoised on `refresh`, so a plain re-render hands the list the same function.
  const renderRow = useCallback(
    (item: MySellingListModel) => <MyPendingItem item={item} onDeleted={refresh} />,
    [refresh],
  );
  return <ListingList source={source} renderRow={renderRow} estimatedRowHeight={151} empty={EMPTY} />;
}

interface PendingItemProps {
  item: MySellingListModel;
  onDeleted: () => void;
}

function MyPendingItem({ item, onDeleted }: PendingItemProps) {
  return (
    <ListingRow
      item={item}
      isNegotiable={item.negotiable}
      action={<PendingItemActionButton item={item} onDeleted={onDeleted} />}
    >
      <ProductStatusReasonBanner statusId={item.statusId} reason={item.rejectedReason} style={styles.reason} />
    </ListingRow>
  );
}

function PendingItemActionButton({ item: { id, statusId }, onDeleted }: PendingItemProps) {
  const { send, sending } = useRequest(deleteASellingProductService, {
    name: 'Xoá mặt hàng',
    id,
    onSuccess() {
      onDeleted();
      showToastEx('Đã xoá thành công!', { duration: 'long' });
    },
    // A refusal shows its own message, such as "Không xoá được". Any other error, and a refusal
    // with an empty message, ends at the general text, because both `false` and `''` fall through
    // the `||`.
    showFailure: error =>
      failureToast((error instanceof RefusalError && error.message) || 'Thao tác thất bại. Vui lòng thử lại')(error),
  });

  // A status outside these two cases has no button, but its row still gets the reason banner.
  switch (statusId) {
    // `id &&` turns the press into a no-op for an item without an id, here and for the deletion
    // below.
    case PRODUCT_STATUS.MISSING_PROOF:
      return (
        <Button
          title="Chụp ảnh"
          height="32"
          onPress={() => id && NavigationServices.navigate('AddProofByCamera', { forProduct: id })}
        />
      );
    case PRODUCT_STATUS.BI_TU_CHOI:
      return (
        <Button
          title="Xoá"
          height="32"
          loading={sending}
          buttonColor={AppColors.primary_pink}
          titleStyle={styles.deleteTitle}
          onPress={() => id && send({ productId: id })}
        />
      );
    default:
      return null;
  }
}

const styles = StyleSheet.create({ reason: { marginTop: AppSpaces.S8 }, deleteTitle: { color: AppColors.white } });
