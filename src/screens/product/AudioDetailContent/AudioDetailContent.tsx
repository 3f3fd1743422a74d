/*
 * Shows a feed item's written details in a sheet, in two steps. The first render has only the
 * name, and the heavier details follow once the screen has mounted. The details then decide which
 * actions fit the item and the viewer.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { Text } from '@/components/DesignKit';
import { ProductDescription } from '@/components/product/ProductDescription';
import { ProductInfoList } from '@/components/product/ProductInfoList/ProductInfoList';
import { SellerContactButtons } from '@/components/product/SellerContactButtons';
import { SellTheSame } from '@/components/product/SellTheSame';
import { useMount } from '@/hooks/lifecycle/useMount';
import { useParams } from '@/hooks/navigation/useParams';
import type { ProductDetailModel } from '@/models/products';
import { FormSheet } from '@/platform/formSheet/FormSheet';
import { userProfileIdSelector } from '@/state/selectors';
import { AppSpaces, FSize } from '@/theme/sizes';

/** The written details of a voice feed item, in a sheet over the feed. */
export function AudioDetailContent() {
  // Without data the sheet still opens, with an empty heading and no details.
  const { data } = useParams<'AudioDetailContent'>();
  const [isSettled, setSettled] = useState(false);
  useMount(() => setSettled(true));

  return (
    <FormSheet>
      <Text accessibilityRole="header" style={styles.name}>
        {data?.product.productName}
      </Text>
      {isSettled && data && <Details {...data} />}
    </FormSheet>
  );
}

/**
 * Split from the sheet so that the store is read only once there are details to show, and so that
 * product and seller are known to be present.
 */
function Details({ product, seller }: ProductDetailModel) {
  // Ids are compared as strings below, so 3 and '3' count as the same user and a seller isn't
  // offered to sell the same as their own item. Two missing ids also compare equal, which hides
  // the button.
  const userId = useSelector(userProfileIdSelector.selector, userProfileIdSelector.equalityFn);
  return (
    <>
      <ProductInfoList product={product} />
      <ProductDescription description={product.description?.trim()} isBidding={product.sellingType === 'BIDDING'} />
      {!!seller.phoneNumber && (
        <View style={styles.contact}>
          <SellerContactButtons phoneNumber={seller.phoneNumber} />
        </View>
      )}
      {!!product.id && String(seller.id) !== String(userId) && <SellTheSame product={product} />}
    </>
  );
}

const styles = StyleSheet.create({
  name: {
    fontSize: FSize.S16,
    fontWeight: '700',
    marginHorizontal: AppSpaces.S16,
    marginTop: AppSpaces.S32,
    textAlign: 'center',
  },
  contact: { marginTop: AppSpaces.S16 },
});
