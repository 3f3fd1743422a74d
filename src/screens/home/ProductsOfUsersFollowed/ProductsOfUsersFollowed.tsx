/*
 * Shows a paged feed of items from followed sellers under a header with a strip of suggested
 * sellers. One reload function serves the first load, a change of locale, a follow change, pull to
 * refresh and the retry button. It emits an event that makes the strip fetch again, then refreshes
 * the feed for the current position. The paged list state feeds both the block list and the
 * header, which chooses between the error and the hint.
 */
import { useCallback, useEffect, useMemo, useRef } from 'react';
import { Animated, Platform, StyleSheet, View } from 'react-native';

import { ShowError } from '@/components/CommonComponents';
import { FeedBlockList, type FeedBlockListRef } from '@/components/feed/FeedBlockList';
import { openFeedEntry } from '@/flows/product/openFeedEntry';
import { useCurrentLocale } from '@/hooks/locale/useCurrentLocale';
import { useAppEvent } from '@/hooks/navigation/useAppEvent';
import { useTabPressAgain } from '@/hooks/navigation/useTabPressAgain';
import { usePagedList } from '@/hooks/requests/usePagedList';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';

import { useFeedTab } from '../FeedTabContext';

import { followedList } from './followedList';
import { SellersNearMe } from './SellersNearMe';

/** Items from followed sellers, below a row of suggested sellers. */
export function ProductsOfUsersFollowed() {
  const locale = useCurrentLocale();
  const { offsetY } = useFeedTab();
  const listRef = useRef<FeedBlockListRef>(null);
  const followed = usePagedList(followedList);
  const { list, status, error, emptyData, refresh } = followed;

  // Its identity changes with the locale, and the effect below depends on that to load again for a
  // new position. Without a locale, lat and lng are passed as undefined.
  const reload = useCallback(() => {
    emitter.emit(AppEvents.FOLLOWING_PAGE_ON_PRODUCT_REFRESH);
    refresh({ lat: locale?.lat, lng: locale?.lng });
  }, [locale, refresh]);

  // Runs after mounting and again whenever reload is a new function. Reload returns nothing, so
  // React has no cleanup to call.
  useEffect(reload, [reload]);
  useAppEvent(AppEvents.PRODUCT_CHANGE_FOLLOW, reload);
  useTabPressAgain('HomeTab', () => listRef.current?.newsFeedScrollToTop());

  // Memoised so that renders caused by list changes keep the same scroll handler. The offset goes
  // straight into offsetY, on the native side except on web, while the listener still runs in
  // JavaScript to announce the scroll.
  const onScroll = useMemo(
    () =>
      Animated.event([{ nativeEvent: { contentOffset: { y: offsetY } } }], {
        useNativeDriver: Platform.OS !== 'web',
        listener: () => emitter.emit(AppEvents.HOME_START_SCROLL),
      }),
    [offsetY],
  );

  // The hint needs SUCCESS as well as emptyData, so it can't appear together with the error. A
  // failure with items already loaded shows no error here, since the list is still usable.
  const header = (
    <>
      {/* Below the sellers row, the error and its button would be off screen. */}
      {status === 'FAILURE' && !list.length && (
        <View style={styles.failure}>
          <ShowError error={error} buttonText="Tải lại" onPress={reload} />
        </View>
      )}
      <SellersNearMe showDetailTitle={emptyData && status === 'SUCCESS'} />
    </>
  );

  // The header already reports a failed first load, so errorView is null to keep the list from
  // showing a second error.
  return (
    <View style={styles.screen}>
      <FeedBlockList
        ref={listRef}
        feeds={followed}
        onFeedPress={openFeedEntry}
        listProps={{
          ListHeaderComponent: header,
          errorView: null,
          loadingView: null,
          contentContainerStyle: styles.content,
          onScroll,
          scrollEventThrottle: 16,
          onRefresh: reload,
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white, flex: 1 },
  failure: { maxHeight: AppSpaces.S360 },
  content: { paddingBottom: AppSpaces.S128 },
});
