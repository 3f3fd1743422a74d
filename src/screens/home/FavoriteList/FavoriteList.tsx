/*
 * Shows the favourites as a paged list under a heading with their total. Mounting asks for the
 * first page and the total together, and pulling to refresh or reloading from the error view
 * repeats both, so neither is renewed without the other. The total comes from a request of its
 * own, so it may arrive before or after the rows. Leaving pops the whole stack rather than one
 * screen.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { ImagesAsset } from '@/assets/ImagesAsset';
import { EmptyList, Header as CommonHeader } from '@/components/CommonComponents';
import { Text } from '@/components/DesignKit';
import { FeedBlockList } from '@/components/feed/FeedBlockList';
import { LostConnection } from '@/components/feedback/LostConnection';
import { Page } from '@/components/layout/Page';
import { openFeedEntry } from '@/flows/product/openFeedEntry';
import { useStackNavigation } from '@/hooks/navigation/useStackNavigation';
import { usePagedList } from '@/hooks/requests/usePagedList';
import { useEffectEvent } from '@/platform/react/useEffectEvent';
import { currentLocaleSelector } from '@/state/selectors';
import { AppColors, AppTheme } from '@/theme/colors';
import { Dimens, isNarrow } from '@/theme/scaling';
import { AppSpaces, FSize } from '@/theme/sizes';
import { NavigationServices } from '@/utils/NavigationServices';

import { favoriteProducts } from './favoriteProducts';
import { useTotalFavorite } from './useTotalFavorite';

/**
 * How long to wait after starting the pop before navigating on, so that the two transitions don't
 * overlap.
 */
const POP_ANIMATION_MS = 350;

/** The user's favourite items. */
export function FavoriteList() {
  const { popToTop, isFocused } = useStackNavigation();
  const locale = useSelector(currentLocaleSelector.selector, currentLocaleSelector.equalityFn);
  const { totalFavorite, fetchTotal } = useTotalFavorite();
  const favorites = usePagedList(favoriteProducts);

  // Takes either load or refresh, since both accept the same query. Without a locale, lat and lng
  // are undefined and the request is still made.
  const startWith = (firstPage: typeof favorites.load) => {
    firstPage({ lat: locale?.lat, lng: locale?.lng });
    fetchTotal();
  };
  const reload = () => startWith(favorites.refresh);
  const onOpen = useEffectEvent(() => startWith(favorites.load));
  // The empty dependency list makes this run once per mount, so a later change of locale doesn't
  // reload the list by itself; the next reload picks up the new position.
  useEffect(() => onOpen(), []);

  // The focus check makes a second press during the transition do nothing, instead of popping
  // again.
  const close = () => isFocused() && popToTop();
  const findItems = () => {
    close();
    // Uses the global navigator because this screen may already be unmounted when the timer fires.
    setTimeout(() => NavigationServices.navigate('MorvaniFeeds'), POP_ANIMATION_MS);
  };

  const empty = (
    <EmptyList
      emptyImage={ImagesAsset.group_309}
      title="DANH SÁCH TRỐNG"
      message="Chưa có mặt hàng nào trong danh sách"
      buttonText="Tìm mặt hàng"
      onPress={findItems}
      containerStyle={styles.empty}
      imageStyle={styles.emptyImage}
      buttonStyle={styles.emptyButton}
      buttonTextStyle={styles.emptyButtonText}
    />
  );

  // A blank holds the total's line open until the number arrives, so the list below doesn't shift.
  // Only undefined counts as not loaded: a total of 0 shows as "0 mặt hàng".
  return (
    <Page>
      <CommonHeader onBack={close} />
      <View style={styles.heading}>
        <Text accessibilityRole="header" style={styles.title}>
          Mặt hàng yêu thích
        </Text>
        <Text style={styles.total}>{totalFavorite === undefined ? ' ' : `${totalFavorite} mặt hàng`}</Text>
      </View>
      <FeedBlockList
        feeds={favorites}
        onFeedPress={openFeedEntry}
        listProps={{
          emptyView: empty,
          errorView: <LostConnection onReload={reload} />,
          loadingMoreView: null,
          onRefresh: reload,
          contentContainerStyle: styles.content,
        }}
      />
    </Page>
  );
}

const { secondary } = AppTheme.colors;
const IMAGE_SIZE_PX = Dimens.width - AppSpaces.S96;

const styles = StyleSheet.create({
  heading: { paddingBottom: AppSpaces.S12, paddingHorizontal: AppSpaces.S16 },
  // On the narrowest phones the large title would wrap onto two lines.
  title: { fontSize: isNarrow ? FSize.S24 : FSize.S32, fontWeight: '700' },
  total: { color: AppColors.tertiary_grey, fontSize: FSize.S16 },
  content: { paddingBottom: AppSpaces.S16, paddingTop: AppSpaces.S4 },
  empty: { paddingHorizontal: AppSpaces.S16 },
  emptyImage: { height: IMAGE_SIZE_PX, width: IMAGE_SIZE_PX },
  emptyButton: { backgroundColor: secondary },
  emptyButtonText: { color: AppColors.white },
});
