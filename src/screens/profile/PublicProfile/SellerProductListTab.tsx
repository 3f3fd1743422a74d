/*
 * Lists the items of the profile's user through a paged feed, with the viewer's current locale
 * sent along as a position. Failure is handled here, by an error view that replaces the list,
 * while loading and empty states are handed to FeedBlockList as views. Focus on the tab folds the
 * facts, and a press on an item is logged before the item opens.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { EmptyList, ShowError } from '@/components/CommonComponents';
import { FeedBlockList } from '@/components/feed/FeedBlockList';
import { openFeedEntry } from '@/flows/product/openFeedEntry';
import { useCurrentLocale } from '@/hooks/locale/useCurrentLocale';
import { usePagedList } from '@/hooks/requests/usePagedList';
import type { FeedEntry } from '@/models/FeedBlock';
import { getSellingProductOfSellerService } from '@/services/product/productServices';
import type { Id, Position } from '@/services/product/productTypes';
import { createFeedList } from '@/state/pagedList/createFeedList';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { logEvent } from '@/utils/analytics';

import { PlaceHolderListImageOfSeller } from './PlaceHolderListImageOfSeller';
import { usePublicProfileTabbar, useTabIndex } from './PublicProfileContext';

const sellerItems = createFeedList<Position & { userId: Id }>({
  types: '@@PublicProfileItems/',
  limit: 10,
  service: getSellingProductOfSellerService,
});

/**
 * Needs nothing from the component, so it stays outside and keeps its identity between renders.
 */
function open(entry: FeedEntry) {
  logEvent({ name: 'click_product_of_seller' });
  openFeedEntry(entry);
}

/** What a user sells and has sold. */
export function SellerProductListTab() {
  useTabIndex(1);
  const { bottom } = useSafeAreaInsets();
  const { userId } = usePublicProfileTabbar();
  const locale = useCurrentLocale();
  // Without a current locale both coordinates are undefined and the list is still requested by
  // userId.
  const items = usePagedList(sellerItems, { userId, lat: locale?.lat, lng: locale?.lng });

  // This return has to stay below the hooks above, which React needs to run in the same order on
  // each render.
  if (items.status === 'FAILURE') {
    return <ShowError buttonText="Tải lại" error={items.error} onPress={() => items.refresh()} />;
  }
  return (
    <View style={styles.page}>
      <FeedBlockList
        feeds={items}
        listProps={{
          contentContainerStyle: { paddingBottom: AppSpaces.S16 + bottom, paddingTop: AppSpaces.S16 },
          emptyView: <EmptyList message="Chưa có mặt hàng nào." title="DANH SÁCH TRỐNG" />,
          keyboardShouldPersistTaps: 'handled',
          loadingView: <PlaceHolderListImageOfSeller />,
          refreshControlProps: null,
        }}
        onFeedPress={open}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { backgroundColor: AppColors.white, flex: 1 } });
