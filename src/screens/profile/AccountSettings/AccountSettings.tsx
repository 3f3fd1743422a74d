/*
 * Shows the account settings as a list of rows and runs an action when one is pressed. The rows
 * hold only an id and their looks, while the behaviour sits in a table keyed by the same ids, so a
 * new row needs an entry in both. Signing out is left to useSignOut, whose state decides whether
 * the loading layer or the error popup is drawn after the list.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useDispatch, useSelector } from 'react-redux';

import { Header as CommonHeader, ListDataHeaderComponent, Loading } from '@/components/CommonComponents';
import type { ListDataRow } from '@/components/lists/ListDataHeaderComponent';
import { Popup } from '@/components/Popup/Popup';
import { ProfileRequestAction } from '@/state/MyProfile/actions';
import { accountTypeSelector, userProfileIdSelector } from '@/state/selectors';
import { AppColors } from '@/theme/colors';
import { logEvent } from '@/utils/analytics';
import { NavigationServices } from '@/utils/NavigationServices';

import { useSignOut } from './useSignOut';

/**
 * These rows also open the full menu below, so a row added here appears for guests and for
 * signed-in accounts alike.
 */
const guestMenu: ListDataRow[] = [
  { id: 'EDIT_PROFILE', title: 'Thông tin cá nhân', leftIcon: 'person' },
  { id: 'NOTIFICATION_SETTINGS', title: 'Cài đặt thông báo', leftIcon: 'notifications' },
  { id: 'BLOCKED_USERS', title: 'Người dùng đã chặn', leftIcon: 'blocked' },
];

const menu: ListDataRow[] = [
  ...guestMenu,
  {
    id: 'LOGOUT',
    title: 'Đăng xuất',
    titleStyle: { color: AppColors.primary_pink },
    noRight: true,
    noBottomBorder: true,
  },
];

export function AccountSettings() {
  const dispatch = useDispatch();
  const id = useSelector(userProfileIdSelector.selector, userProfileIdSelector.equalityFn);
  // Only the value at the first render picks the rows, because useState ignores its argument on
  // later renders.
  const accountType = useSelector(accountTypeSelector.selector, accountTypeSelector.equalityFn);
  // The sign-out itself would otherwise change the list.
  const [rows] = useState(accountType === 'GUEST' ? guestMenu : menu);
  const { signOut, isSigningOut, error, hideError } = useSignOut();

  // The lookup is made with `?.`, so pressing a row whose id has no entry here does nothing.
  const actions: Record<string, () => void> = {
    // Without a profile id in the store the press is ignored.
    EDIT_PROFILE: () => void (id && NavigationServices.navigate('EditProfile')),
    NOTIFICATION_SETTINGS() {
      logEvent({ name: 'click_menu_setting_notification' });
      NavigationServices.navigate('NotificationSetting');
    },
    // BlockedUsers calls this back when it unmounts, provided an unblock was pressed there, and
    // the profile is then requested again.
    BLOCKED_USERS: () =>
      NavigationServices.navigate('BlockedUsers', { reloadProfile: () => void dispatch(ProfileRequestAction()) }),
    LOGOUT: signOut,
  };

  return (
    <SafeAreaView style={styles.screen}>
      <CommonHeader isShadow title="Cài đặt tài khoản" styleTitle={styles.title} />
      <ListDataHeaderComponent childList={rows} onPressedItem={({ id: row }) => actions[row]?.()} />
      {isSigningOut && <Loading containerStyle={styles.signingOut} />}
      {error && <Popup title="Đã xảy ra lỗi" typeMessenger="ERROR" messenger={error} onCancel={hideError} />}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white, flex: 1 },
  title: { fontWeight: '600' },
  signingOut: { ...StyleSheet.absoluteFill, backgroundColor: AppColors.white_08 },
});
