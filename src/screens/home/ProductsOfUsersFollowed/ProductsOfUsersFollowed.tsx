import { useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useMemo, useRef } from 'react';
import { Animated, Platform, StyleSheet, View } from 'react-native';

import { FeedBlockList, type FeedBlockListRef } from '@/components/feed/FeedBlockList';
import { LoadingDisc } from '@/components/feed/LoadingDisc';
import { LoadMoreError } from '@/components/feed/LoadMoreError';
import { openFeedEntry } from '@/flows/product/openFeedEntry';
import { useCurrentLocale } from '@/hooks/locale/useCurrentLocale';
import { useAppEvent } from '@/hooks/navigation/useAppEvent';
import { useFeedList } from '@/hooks/requests/useFeedList';
import { RefreshControl } from '@/platform/refresh/RefreshControl';
import { AppColors, AppTheme } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';

import { useFeedTab } from '../FeedTabContext';

import { followedList } from './followedList';
import { SellersNearMe } from './SellersNearMe';

/** What the sellers whom the user follows have for sale, under others whom he might follow. */
export function ProductsOfUsersFollowed() {
  const locale = useCurrentLocale();
  const isFocused = useIsFocused();
  const { offsetY } = useFeedTab();
  const listRef = useRef<FeedBlockListRef>(null);
  const {
    productList = [],
    listStatus,
    refreshing,
    emptyData,
    error,
    refresh,
    loadMore,
    retry,
  } = useFeedList(followedList);

  const reload = useCallback(() => {
    emitter.emit(AppEvents.FOLLOWING_PAGE_ON_PRODUCT_REFRESH);
    refresh({ lat: locale?.lat, lng: locale?.lng });
  }, [locale, refresh]);

  useEffect(reload, [reload]);
  useAppEvent(AppEvents.PRODUCT_CHANGE_FOLLOW, reload);
  useAppEvent(AppEvents.HOME_TABBAR_ON_DUPLICATE_CLICK, () => isFocused && listRef.current?.newsFeedScrollToTop());

  const onScroll = useMemo(
    () =>
      Animated.event([{ nativeEvent: { contentOffset: { y: offsetY } } }], {
        useNativeDriver: Platform.OS !== 'web',
        listener: () => emitter.emit(AppEvents.HOME_START_SCROLL),
      }),
    [offsetY],
  );

  const existItems = productList.length > 0;
  const failure = listStatus === 'FAILURE' && (
    <LoadMoreError existItems={existItems} error={error} onLoadMore={retry} onReload={reload} />
  );
  const header = (
    <>
      {/* Under the strip its words and its button would be out of sight. */}
      {!existItems && failure && <View style={styles.failure}>{failure}</View>}
      <SellersNearMe showDetailTitle={emptyData && listStatus === 'SUCCESS'} />
    </>
  );
  const footer = listStatus === 'REQUEST' ? <LoadingDisc /> : failure;

  return (
    <View style={styles.screen}>
      <FeedBlockList
        ref={listRef}
        feeds={productList}
        onEndReached={loadMore}
        onFeedPress={openFeedEntry}
        listProps={{
          ListHeaderComponent: header,
          ListFooterComponent: (existItems && footer) || null,
          contentContainerStyle: styles.content,
          onScroll,
          scrollEventThrottle: 16,
          refreshControl: (
            <RefreshControl refreshing={refreshing} onRefresh={reload} colors={[primary]} tintColor={primary} />
          ),
        }}
      />
    </View>
  );
}

const { primary } = AppTheme.colors;

const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white, flex: 1 },
  failure: { maxHeight: AppSpaces.S360 },
  content: { paddingBottom: AppSpaces.S128 },
});
