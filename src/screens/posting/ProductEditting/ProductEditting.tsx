/*
 * Loads one of the seller's items by the route's id, fills the shared item form with it and sends
 * the changes back. The delete button lives in the page header and works from the id alone, so it
 * doesn't wait for the load. The loader shows the form once the detail has arrived; if loading
 * fails, an alert leads off the screen. Both a finished save and a successful delete pop the stack
 * to its top.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

import { Loading } from '@/components/CommonComponents';
import { Button } from '@/components/DesignKit';
import { refreshSellingLists } from '@/flows/product/refreshSellingLists';
import { useCurrentLocale } from '@/hooks/locale/useCurrentLocale';
import { useLeave, useRemoveScreen } from '@/hooks/navigation/useLeave';
import { useParams } from '@/hooks/navigation/useParams';
import { useStackNavigation } from '@/hooks/navigation/useStackNavigation';
import { useMountedRequest } from '@/hooks/requests/useMountedRequest';
import { useRequest } from '@/hooks/requests/useRequest';
import type { ItemRequest } from '@/models/ItemRequest';
import { completeDetail, type ProductDetailModel } from '@/models/products';
import type { RouteId } from '@/models/routes/RouteId';
import { alert } from '@/platform/alert/alert';
import { useEffectEvent } from '@/platform/react/useEffectEvent';
import { checked } from '@/services/checked';
import { updateAProductService } from '@/services/posting/postingServices';
import { deleteASellingProductService, getProductDetail_v2 } from '@/services/product/productServices';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { InfoAlert } from '@/utils/functional/alerts';
import { failureAlert, failureToast } from '@/utils/functional/explainFailure';

import { FormPage } from '../parts/form/FormPage';
import { ItemEditor } from '../parts/form/ItemEditor';

import { AllowPublicOfferSwitch } from './AllowPublicOfferSwitch';
import { toItemValues } from './toItemValues';

/**
 * Wrapped once at module level, so the request function keeps the same identity between renders.
 */
const loadItem = checked(getProductDetail_v2);

/** Changes or deletes one of the user's own items. */
export function ProductEditting() {
  const { productId } = useParams<'ProductEditting'>();
  // The key remounts the loader when the id changes. Its load runs on mount only, so without the
  // key the previous item would stay in the form.
  return (
    <FormPage title="Chỉnh sửa mặt hàng" action={<DeleteButton productId={productId} />}>
      <ItemLoader key={productId} productId={productId} />
    </FormPage>
  );
}

/**
 * Asks for confirmation before deleting. A refusal shows a toast and leaves the screen as it is,
 * so the button can be pressed again.
 */
function DeleteButton({ productId }: { productId?: RouteId }) {
  const navigation = useStackNavigation();
  const removeScreen = useRemoveScreen();
  const { send, sending } = useRequest(deleteASellingProductService, {
    name: 'Xoá mặt hàng',
    id: productId,
    // Drops this screen and refreshes the selling lists, as the item no longer exists. The visible
    // move to the top of the stack is left to `showSuccess`.
    onSuccess() {
      removeScreen();
      refreshSellingLists();
    },
    showSuccess: () => navigation.popToTop(),
    showFailure: failureToast('Xảy ra lỗi. Vui lòng thử lại', { duration: 'long' }),
  });
  // Without an id there is nothing to delete, so the press does nothing.
  const confirm = () =>
    productId &&
    alert('Xoá sản phẩm', 'Sản phẩm sẽ gỡ khỏi ứng dụng. Bạn có đồng ý xoá?', [
      { text: 'Đồng ý', onPress: () => send({ productId }) },
      { text: 'Không', style: 'cancel' },
    ]);
  return (
    <Button
      title="Xoá"
      height="32"
      loading={sending}
      buttonColor={AppColors.secondary_pink}
      buttonStyle={styles.delete}
      titleStyle={styles.deleteTitle}
      onPress={confirm}
    />
  );
}

/**
 * Requests the detail once per mount and keeps it in state. A missing id sends no request and
 * shows an alert that leaves the screen.
 */
function ItemLoader({ productId }: { productId?: RouteId }) {
  const leave = useLeave();
  // The locale may be unknown; `lat` and `lng` are then undefined and the item is requested
  // without a position.
  const { lat, lng } = useCurrentLocale() ?? {};
  const [detail, setDetail] = useState<ProductDetailModel>();

  const fail = failureAlert('Lỗi', 'Xảy ra lỗi tải dữ liệu. Vui lòng thử lại.', 'Đồng ý', leave);
  // A reply can arrive without a product, which counts as a failure too. Otherwise `LoadedItem`
  // would read fields of an item that isn't there.
  const { send, sending } = useMountedRequest(
    loadItem,
    ({ data }) => (data?.product ? setDetail(completeDetail(data)) : fail()),
    fail,
  );
  const load = useEffectEvent(() =>
    productId ? send({ productId, lat, lng }) : InfoAlert('Lỗi', 'Xảy ra lỗi dữ liệu', 'Đóng', leave),
  );
  // `void` discards the result of `load`, since React would take a returned value for the effect's
  // cleanup function.
  useEffect(() => void load(), []);

  // After a failure there is neither a detail nor a pending request, so nothing is drawn behind
  // the alert.
  return detail ? <LoadedItem detail={detail} /> : sending && <Loading />;
}

/**
 * Mounted only with a complete detail, so the editor gets its real initial values on the first
 * render.
 */
function LoadedItem({ detail }: { detail: ProductDetailModel }) {
  const navigation = useStackNavigation();
  // Starts off whatever the item has stored; the stored flag decides only whether the switch is
  // shown.
  const [allowPublicOffer, setAllowPublicOffer] = useState(false);
  const { product } = detail;

  // Sends the recording only if it changed. A missing `audioUrl` counts as an empty one on both
  // sides: unchanged gives undefined, a deleted recording gives '' against a stored link and is
  // sent as '', and a new one is sent as it is.
  const save = ({ audioUrl = '', ...request }: ItemRequest) =>
    updateAProductService({
      ...request,
      id: product.id,
      allowPublicOffer,
      audioUrl: audioUrl === (product.audioUrl ?? '') ? undefined : audioUrl,
    });

  return (
    <ItemEditor
      initialValues={toItemValues(detail)}
      submitText="Lưu thay đổi"
      header={
        !!product.allowPublicOffer && (
          <AllowPublicOfferSwitch value={allowPublicOffer} onValueChange={setAllowPublicOffer} />
        )
      }
      save={save}
      onFinished={() => navigation.popToTop()}
    />
  );
}

const styles = StyleSheet.create({
  delete: { minWidth: AppSpaces.S56 },
  deleteTitle: { color: AppColors.primary_pink },
});
