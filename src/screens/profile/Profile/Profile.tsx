import { useFocusEffect } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch, useSelector } from 'react-redux';

import { ListDataHeaderComponent, Loading } from '@/components/CommonComponents';
import { Text } from '@/components/DesignKit';
import type { ListDataRow } from '@/components/lists/ListDataHeaderComponent';
import { Popup } from '@/components/Popup/Popup';
import { useDebouncedCallback } from '@/hooks/timing/useDebouncedCallback';
import { SENTRY_ENV } from '@/platform/buildSettings/settings';
import { appVersion, buildNumber } from '@/platform/device/device';
import { RefreshControl } from '@/platform/refresh/RefreshControl';
import { ProfileRequestAction } from '@/state/MyProfile/actions';
import { userProfileSelector } from '@/state/selectors';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { NavigationServices } from '@/utils/NavigationServices';

import { GuestSignInPrompt } from './GuestSignInPrompt';
import { ProfileHeaderCard } from './ProfileHeaderCard';
import { useSignOut } from './useSignOut';

const FOCUS_DEBOUNCE_MS = 300;

const environments: Record<string, string> = { development: ' - Development', uat: ' - UAT' };

const guestMenu: ListDataRow[] = [
  { id: 'FAQs', title: 'Câu hỏi thường gặp' },
  { id: 'TERMS', title: 'Điều khoản và điều kiện' },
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

/** The signed-in user's own page. */
export function Profile() {
  const { top } = useSafeAreaInsets();
  const dispatch = useDispatch();
  const { avatar, accountType } = useSelector(userProfileSelector.selector, userProfileSelector.equalityFn);
  const { signOut, isSigningOut, error, hideError } = useSignOut();

  const refresh = () => void dispatch(ProfileRequestAction());
  useFocusEffect(useDebouncedCallback(refresh, FOCUS_DEBOUNCE_MS));

  const actions: Record<string, () => void> = {
    FAQs: () => NavigationServices.navigate('FAQs'),
    TERMS: () => NavigationServices.navigate('Terms'),
    LOGOUT: signOut,
  };
  const showAvatar = () =>
    NavigationServices.navigate('ImagesZoomViewer', { imageUrls: [avatar ?? ''], hideIndicator: true });

  return (
    <View style={[styles.screen, { paddingTop: top }]}>
      <ScrollView refreshControl={<RefreshControl refreshing={false} onRefresh={refresh} />}>
        <ProfileHeaderCard onShowAvatarFull={showAvatar} />
        <GuestSignInPrompt />
        <ListDataHeaderComponent
          childList={accountType === 'GUEST' ? guestMenu : menu}
          onPressedItem={({ id }) => actions[id]?.()}
        />
        <Text style={styles.version}>
          Phiên bản: {appVersion}.{buildNumber}
          {environments[SENTRY_ENV]}
        </Text>
      </ScrollView>
      {isSigningOut && <Loading containerStyle={styles.signingOut} />}
      {error && <Popup title="Đã xảy ra lỗi" typeMessenger="ERROR" messenger={error} onCancel={hideError} />}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.white },
  version: {
    color: AppColors.tertiary_grey,
    fontSize: FSize.S12,
    fontStyle: 'italic',
    padding: AppSpaces.S16,
    textAlign: 'center',
  },
  signingOut: { ...StyleSheet.absoluteFill, backgroundColor: AppColors.white_08 },
});
