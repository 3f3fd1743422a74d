/*
 * Shows the seller's listings of type `SELLING`, where a row's button leads to marking that item
 * as sold. An empty list offers to start a post instead; that press goes through the post gate,
 * whose sheet is rendered beside the list.
 */
import { Button } from '@/components/DesignKit';
import { usePostGate } from '@/components/posting/usePostGate';
import { SIGN_IN_CLOSE_MS } from '@/flows/gates/passSellerGate';
import { startPost } from '@/flows/posting/startPost';
import type { MySellingListModel } from '@/models/products';
import { AppColors } from '@/theme/colors';
import { NavigationServices } from '@/utils/NavigationServices';

import { ListingList } from './ListingList';
import { ListingRow } from './ListingRow';
import { useListings } from './useListings';

/**
 * Needs nothing from the component, so it sits at module level and keeps one identity across
 * renders.
 */
const renderRow = (item: MySellingListModel) => <MySellingItem item={item} />;

export function MySellingList() {
  const source = useListings('SELLING');
  const { press, verificationSheet } = usePostGate(() => startPost(), SIGN_IN_CLOSE_MS);

  return (
    <>
      <ListingList
        source={source}
        renderRow={renderRow}
        estimatedRowHeight={103}
        empty={{
          title: 'Không có mặt hàng đang bán',
          message: 'Không có mặt hàng nào của bạn được đăng bán.',
          buttonText: 'Đăng bán ngay',
          onPress: press,
        }}
      />
      {verificationSheet}
    </>
  );
}

/**
 * A `PUBLIC_OFFER` item never shows as negotiable, even with the flag set. A missing id is passed
 * on as 0, for which the next screen requests nothing.
 */
function MySellingItem({ item }: { item: MySellingListModel }) {
  return (
    <ListingRow
      item={item}
      isNegotiable={item.negotiable && item.sellingType !== 'PUBLIC_OFFER'}
      action={
        <Button
          title="Gỡ bài"
          height="32"
          buttonColor={AppColors.tertiary_grey_3}
          onPress={() => NavigationServices.navigate('MySellingMarkAsSold', { productId: item.id ?? 0 })}
        />
      }
    />
  );
}
