/*
 * Draws the bar above the feeds, with the district selector on the left, as the tour's first step,
 * and the action buttons on the right. Search, favourites and notifications each log an event and
 * then navigate, and the bell also marks everything as read on the way.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';

import { Button, Header } from '@/components/DesignKit';
import { LocaleSelectorButton } from '@/components/locale/LocaleSelectorButton';
import { TourStep } from '@/components/tour/TourStep';
import { NotificationReadAllAction } from '@/state/NotificationReducer/actions';
import { AppSpaces } from '@/theme/sizes';
import { logEvent } from '@/utils/analytics';
import { NavigationServices } from '@/utils/NavigationServices';

import { HOME_HEADER_HEIGHT_PX } from '../FeedTabContext';

import { FavouritesHeartButton, NotificationBellButton } from './badgeButtons';
import { GuestSignInButton } from './GuestSignInButton';

function openSearch() {
  logEvent({ name: 'home_search_click' });
  NavigationServices.navigate('SearchResults', { keySearch: '', comeFrom: 'HOME_SEARCH' });
}

function openFavourites() {
  logEvent({ name: 'click_heart_home' });
  NavigationServices.navigate('FavoriteList');
}

/**
 * `canSearch` follows the guide-post flag, so a user who still sees the invitation has no search
 * button. The memo skips renders of HomeTab that leave it unchanged.
 */
export const HomeHeader = memo(function HomeHeader({ canSearch }: { canSearch: boolean }) {
  const dispatch = useDispatch();

  const openNotifications = () => {
    // Clears the badge at the press, without waiting for the list to load. A count request may
    // still be pending then, and its old number must not come back.
    dispatch(NotificationReadAllAction());
    logEvent({ name: 'click_notification_in_app_listing' });
    NavigationServices.navigate('NotificationList');
  };

  return (
    <Header
      hideBottomSeparator
      headerHeight={HOME_HEADER_HEIGHT_PX}
      style={styles.bar}
      leftCustomViewStyle={styles.left}
      leftComponent={
        <TourStep order={1} text="Đây là quận/huyện bạn chọn, ứng dụng sẽ hiển thị dữ liệu thuộc quận/huyện này.">
          <LocaleSelectorButton />
        </TourStep>
      }
      rightCustomViewStyle={styles.right}
      rightComponent={
        <>
          <GuestSignInButton />
          {canSearch && <Button type="clear" iconName="search" accessibilityLabel="Tìm kiếm" onPress={openSearch} />}
          <FavouritesHeartButton onPress={openFavourites} />
          <NotificationBellButton onPress={openNotifications} />
        </>
      }
    />
  );
});

/**
 * Only the left side shrinks, so a long district name gives way before the buttons do.
 */
const styles = StyleSheet.create({
  bar: { paddingLeft: AppSpaces.S16, paddingRight: AppSpaces.S8 },
  left: { flexShrink: 1 },
  right: { alignItems: 'center', flexDirection: 'row' },
});
