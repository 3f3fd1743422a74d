/*
 * Shows the picture, price and name of one item, which it requests by id. The state of that
 * request drives the card: skeleton lines replace the texts while it loads, the product fills them
 * afterwards, and a failure raises an alert that is handed the callback for leaving.
 */
import { StyleSheet, View } from 'react-native';

import { Text, Thumbnail } from '@/components/DesignKit';
import { PlaceHolderLineItem } from '@/components/feedback/PlaceHolderLineItem';
import { PlaceHolderShine } from '@/components/feedback/PlaceHolderShine';
import { useOnceEffect } from '@/hooks/lifecycle/useOnceEffect';
import { useCurrentLocale } from '@/hooks/locale/useCurrentLocale';
import { useLeave } from '@/hooks/navigation/useLeave';
import { useFetchApi } from '@/hooks/requests/useFetchApi';
import { getProductDetail } from '@/services/product/productServices';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { pricingToK } from '@/utils/formatting';
import { failureAlert } from '@/utils/functional/explainFailure';

/** Loads and shows the item. Without it the sale can't be checked, so a failure closes the screen. */
export function SoldItemCard({ productId }: { productId: number }) {
  // The locale may be absent; the empty object keeps the destructuring from throwing and leaves
  // both coordinates undefined.
  const { lat, lng } = useCurrentLocale() ?? {};
  const { excute, loading, status, result, error } = useFetchApi(getProductDetail);
  const leave = useLeave();
  // Undefined until an answer with a product has arrived, so the picture and both texts have to
  // cope without it.
  const product = result?.data.data?.product;

  // The second argument is false for an id of 0 or undefined, so the request depends on a real id.
  useOnceEffect(() => excute({ productId, lat, lng }), !!productId);
  // Rebuilt on each render, but called only from the effect below, which passes it the request's
  // error.
  const alertAndLeave = failureAlert('Lỗi', 'Xảy ra lỗi tải dữ liệu. Vui lòng thử lại.', 'OK', leave);
  useOnceEffect(() => alertAndLeave(error), status === 'FAILURE');

  // Without a product the price line stays empty, whereas a product that has no price is formatted
  // as 0.
  return (
    <View style={styles.card}>
      <Thumbnail source={{ uri: product?.thumbImage }} width={AppSpaces.S56} height={AppSpaces.S56} />
      {loading ? (
        <PlaceHolderShine style={styles.skeleton}>
          <PlaceHolderLineItem style={styles.shortLine} />
          <PlaceHolderLineItem />
        </PlaceHolderShine>
      ) : (
        <View style={styles.texts}>
          <Text numberOfLines={1} style={styles.price}>
            {product && pricingToK(product.price ?? 0)}
          </Text>
          <Text numberOfLines={1} style={styles.name}>
            {product?.productName}
          </Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    borderBottomColor: AppColors.tertiary_grey_3,
    borderBottomWidth: AppSpaces.S8,
    flexDirection: 'row',
    gap: AppSpaces.S12,
    paddingBottom: AppSpaces.S16,
    paddingHorizontal: AppSpaces.S16,
    paddingTop: AppSpaces.S8,
  },
  skeleton: { flex: 1, gap: AppSpaces.S8 },
  shortLine: { width: '30%' },
  texts: { flex: 1 },
  price: { color: AppColors.primary_green, fontWeight: '700' },
  name: { fontWeight: '700' },
});
