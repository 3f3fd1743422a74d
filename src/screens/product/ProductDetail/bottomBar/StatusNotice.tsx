/*
 * Replaces the sales bar for an item that is rejected, under review or short of a proof photo.
 * hasStatusNotice decides whether the notice applies, and StatusNotice then picks the text and,
 * for the owner, a button: deleting a rejected item or taking the lacking photo. Deletion runs
 * through a request hook whose outcome either leaves the screen or raises an alert.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { Button, Row, Text } from '@/components/DesignKit';
import { refreshSellingLists } from '@/flows/product/refreshSellingLists';
import { useRemoveScreen } from '@/hooks/navigation/useLeave';
import { useRequest } from '@/hooks/requests/useRequest';
import type { ContentProductDetailModel } from '@/models/products';
import { PRODUCT_STATUS, type ProductStatus } from '@/models/ProductStatus';
import { deleteASellingProductService } from '@/services/product/productServices';
import { AppColors, AppTheme } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { InfoAlert } from '@/utils/functional/alerts';
import { NavigationServices } from '@/utils/NavigationServices';
import { showToastEx } from '@/utils/showToastEx';

const { BI_TU_CHOI, DANG_DUOC_KIEM_DUYET, MISSING_PROOF } = PRODUCT_STATUS;

/**
 * Compares with each status exactly, because a missing proof is status 0 and a truthiness test
 * would lose it. An undefined status gives false.
 */
export const hasStatusNotice = (statusId?: ProductStatus) =>
  statusId === BI_TU_CHOI || statusId === DANG_DUOC_KIEM_DUYET || statusId === MISSING_PROOF;

/** Says why an item isn't on sale yet, and offers its owner the way out. */
export function StatusNotice({ product, isOwner }: { product: ContentProductDetailModel; isOwner: boolean }) {
  // The default case speaks of a review for whatever status is left, so callers have to ask
  // hasStatusNotice first. An empty rejectedInfo falls back to the general policy text, as does a
  // missing one.
  switch (product.statusId) {
    case BI_TU_CHOI:
      return (
        <Notice text={product.rejectedInfo || 'Mặt hàng vi phạm chính sách của Morvani'}>
          {isOwner && <DeleteButton productId={product.id} />}
        </Notice>
      );
    case MISSING_PROOF:
      return (
        <Notice text="Thiếu ảnh thực tế mặt hàng">
          {isOwner && (
            <Button
              buttonColor={AppTheme.colors.secondary}
              title="Chụp ngay"
              titleStyle={styles.buttonTitle}
              onPress={() => NavigationServices.navigate('AddProofByCamera', { forProduct: product.id })}
            />
          )}
        </Notice>
      );
    default:
      return <Notice text="Mặt hàng đang trong quá trình kiểm duyệt" />;
  }
}

function Notice({ text, children }: { text: string; children?: ReactNode }) {
  return (
    <Row style={styles.notice}>
      <Text style={styles.text}>{text}</Text>
      {children}
    </Row>
  );
}

/**
 * A component of its own, so that the request hook exists only where the owner is offered the
 * deletion.
 */
function DeleteButton({ productId }: { productId: number }) {
  const removeScreen = useRemoveScreen();
  const { send, sending } = useRequest(deleteASellingProductService, {
    name: 'Xoá mặt hàng',
    id: productId,
    // Runs only after the backend has accepted. The lists are refreshed last and by a plain
    // function, which doesn't need this component to stay mounted.
    onSuccess() {
      showToastEx('Đã xoá!');
      removeScreen();
      refreshSellingLists();
    },
    // A refusal keeps the screen open and shows the backend's message, or the general text if that
    // is empty, so the owner can try again.
    showFailure: ({ message }) => InfoAlert(message || 'Xảy ra lỗi, Vui lòng thử lại'),
  });
  return (
    <Button
      buttonColor={AppColors.black}
      buttonStyle={styles.deleteButton}
      loading={sending}
      title="Xoá"
      titleStyle={styles.buttonTitle}
      onPress={() => send({ productId })}
    />
  );
}

const styles = StyleSheet.create({
  notice: { backgroundColor: AppColors.primary_green, gap: AppSpaces.S16, padding: AppSpaces.S16 },
  text: { flex: 1 },
  deleteButton: { minWidth: AppSpaces.S80 },
  buttonTitle: { color: AppColors.white },
});
