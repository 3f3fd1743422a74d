/*
 * Shows the impressions of one item as a chart and two totals, with a way to the boost screen
 * while the item is unsold. The item comes from the navigation parameters, its figures from the
 * Redux store. A hook requests them when the screen gets focus and clears them when the item
 * changes or the screen goes away; the screen renders whatever the store holds in between.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useDispatch, useSelector } from 'react-redux';

import { Header as CommonHeader } from '@/components/CommonComponents';
import { Button, Row, Text } from '@/components/DesignKit';
import { useParams } from '@/hooks/navigation/useParams';
import { isSold } from '@/models/ProductStatus';
import type { BoostStatistic } from '@/services/product/productTypes';
import { GetStatisticBoostOfProductRequestAction, ResetStateAction } from '@/state/StatisticBoostOfProduct/actions';
import type { RootState } from '@/state/store';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { NavigationServices } from '@/utils/NavigationServices';

import { ProductInfo } from '../parts/ProductInfo';

import { ImpressionChart } from './ImpressionChart';

/** How often one of the seller's items was shown to buyers. */
export function StatisticAProduct() {
  const { productForBoost } = useParams<'StatisticAProduct'>();
  const statistic = useStatistic(productForBoost?.id);
  // Governs both the hint and the button. A missing item counts as one that can't be boosted.
  const mayBoost = !!productForBoost && !isSold(productForBoost.statusId);
  // Undefined while there are no figures, which hides the button, so a boost isn't offered before
  // it is known whether one is running. True shows the button disabled; false lets it open the
  // confirmation.
  const isBoosting = statistic?.isBoosting;

  return (
    <SafeAreaView style={styles.screen}>
      <CommonHeader title="Thống kê mặt hàng" />
      <ProductInfo product={productForBoost} />
      <ScrollView contentContainerStyle={styles.content}>
        <Text style={styles.caption}>Thống kê 7 ngày gần nhất</Text>
        <ImpressionChart days={statistic?.chart ?? []} />
        <Row style={styles.totals}>
          <Total value={statistic?.totalImpression} label="Tổng lượt hiển thị" />
          <View style={styles.divider} />
          <Total value={statistic?.paidImpression} label="Hiển thị trả phí" />
        </Row>
        {mayBoost && (
          <Text style={[styles.note, styles.hint]}>
            Tăng lượng hiển thị mặt hàng của bạn để dễ bán hơn bằng chức năng{' '}
            <Text style={[styles.note, styles.bold]}>‘Đẩy tin’</Text> của Morvani dưới đây nhé!
          </Text>
        )}
      </ScrollView>
      {mayBoost && typeof isBoosting === 'boolean' && (
        <Button
          title={isBoosting ? 'Sản phẩm đang được đẩy tin' : 'Đẩy tin'}
          disabled={isBoosting}
          buttonStyle={styles.button}
          onPress={() => NavigationServices.navigate('ConfirmBoostAProduct', { productForBoost })}
        />
      )}
    </SafeAreaView>
  );
}

/** Loads on every focus. A failure keeps this item's last figures, and never shows another item's. */
function useStatistic(productId?: number): BoostStatistic | undefined {
  const dispatch = useDispatch();
  // The callback has to stay the same between renders: a new one each time would run the effect
  // again, and the render caused by an answer would send the next request.
  useFocusEffect(
    useCallback(() => {
      // An id of 0 counts as missing too, and nothing is requested.
      if (productId) {
        dispatch(GetStatisticBoostOfProductRequestAction(productId));
      }
    }, [productId, dispatch]),
  );
  // Only a cleanup, run on unmount and before the effects of another item, so the reset is
  // dispatched ahead of the new item's request. Losing focus doesn't trigger it, so the figures
  // stay while another screen is on top. `void` drops the result of dispatch, as a cleanup should
  // return nothing.
  useEffect(() => () => void dispatch(ResetStateAction()), [productId, dispatch]);
  return useSelector((state: RootState) => state.StatisticBoostOfProduct.statistic);
}

/**
 * Read out as one element, label first. A figure that hasn't arrived shows as 0, just like a real
 * zero.
 */
const Total = ({ value, label }: { value?: number; label: string }) => (
  <View accessible accessibilityLabel={`${label}: ${value ?? 0}`} style={styles.total}>
    <Text style={styles.value}>{value ?? 0}</Text>
    <Text style={styles.note}>{label}</Text>
  </View>
);

/**
 * `flexGrow` on the content lets the hint's automatic top margin push it to the bottom when the
 * content is shorter than the screen; longer content simply scrolls.
 */
const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white, flex: 1 },
  content: { flexGrow: 1, gap: AppSpaces.S16, paddingTop: AppSpaces.S16 },
  caption: { fontSize: FSize.S16, fontWeight: '700', marginHorizontal: AppSpaces.S16 },
  totals: {
    borderColor: AppColors.tertiary_grey_3,
    borderRadius: AppSpaces.S12,
    borderWidth: 1,
    marginHorizontal: AppSpaces.S16,
    paddingVertical: AppSpaces.S16,
  },
  divider: { alignSelf: 'stretch', backgroundColor: AppColors.tertiary_grey_3, width: 1 },
  total: { alignItems: 'center', flex: 1 },
  value: { color: AppColors.primary_green, fontSize: FSize.S24, fontWeight: '700' },
  note: { color: AppColors.tertiary_grey, fontSize: FSize.S12 },
  hint: { marginHorizontal: AppSpaces.S24, marginTop: 'auto', textAlign: 'center' },
  bold: { fontWeight: '700' },
  button: { margin: AppSpaces.S16 },
});
