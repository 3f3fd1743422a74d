/*
 * Puts together the user's own page from the profile in the store and connects its parts to
 * navigation, verification and avatar changes. The profile is requested on focus and on pull to
 * refresh, with a separate first action at mount when no id is known. Actions that need a loaded
 * user check the id first and otherwise do nothing. A failed avatar upload travels from the slice
 * into local state, so the user can close its popup without changing the store.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useMemo, useRef, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { ListDataHeaderComponent } from '@/components/CommonComponents';
import { Text } from '@/components/DesignKit';
import { Page } from '@/components/layout/Page';
import { getBooleanListVerifications } from '@/components/people/getBooleanListVerifications';
import { Popup } from '@/components/Popup/Popup';
import { ActionSheet, type ActionSheetRef } from '@/components/sheets/ActionSheet';
import { useChanged } from '@/hooks/lifecycle/useChanged';
import { useMount } from '@/hooks/lifecycle/useMount';
import { useDebouncedCallback } from '@/hooks/timing/useDebouncedCallback';
import { SENTRY_ENV } from '@/platform/buildSettings/settings';
import { appVersion, buildNumber } from '@/platform/device/device';
import { RefreshControl } from '@/platform/refresh/RefreshControl';
import { ProfileOnfirstAction, ProfileRequestAction } from '@/state/MyProfile/actions';
import { unreadFeedSelector, userProfileSelector } from '@/state/selectors';
import type { RootState } from '@/state/store';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { logEvent } from '@/utils/analytics';
import { NavigationServices } from '@/utils/NavigationServices';

import { GuestSignInPrompt } from './GuestSignInPrompt';
import { ProfileHeaderCard } from './ProfileHeaderCard';
import { openMenuRow, PROFILE_MENU_LIST } from './profileMenu';
import { PublishPhoneCard } from './PublishPhoneCard';
import { type AvatarSource, useAvatarChange } from './useAvatarChange';
import { useVerify } from './useVerify';
import { VerificationList } from './VerificationList';

/**
 * Visits shorter than this send no profile request.
 */
const FOCUS_DEBOUNCE_MS = 300;

/**
 * Suffixes for the version text. Each begins with a space because JSX drops the line break before
 * it: version 2.1 with build 45 reads "2.1.45 - UAT". An environment that isn't listed gives
 * undefined, which React renders as nothing.
 */
const environments: Record<string, string> = { development: ' - Development', uat: ' - UAT' };

const avatarSources = [
  { key: 'TAKE_PHOTO', title: 'Chụp ảnh', icon: 'photo_camera' },
  { key: 'LIBRARY', title: 'Thư viện ảnh', icon: 'photoGallery' },
] as const;

/** The signed-in user's own page. */
export function Profile() {
  const dispatch = useDispatch();
  const profile = useSelector(userProfileSelector.selector, userProfileSelector.equalityFn);
  const feedbackUnread = useSelector(unreadFeedSelector.selector, unreadFeedSelector.equalityFn);
  // Selected one by one, because each refresh changes other fields of the slice.
  const uploadAvaStatus = useSelector((state: RootState) => state.MyProfile.uploadAvaStatus);
  // The message becomes an empty string when there is no error or it has no message, so it can go
  // straight into the popup.
  const error = useSelector((state: RootState) => state.MyProfile.error);
  const message = (error as Error | undefined)?.message ?? '';
  const { id, avatar, fullname } = profile;

  const avatarSheet = useRef<ActionSheetRef>(null);
  const requestAvatar = useAvatarChange();
  // The sheet stays closed until a profile with an id is loaded.
  const changeAvatar = () => void (id && avatarSheet.current?.open());
  // Verification receives the same avatar function as the header, so both go through one sheet and
  // one id check.
  const verify = useVerify(changeAvatar);
  // Recomputed only when the selected profile changes, so other renders hand the list the same
  // result.
  const verificationItems = useMemo(() => getBooleanListVerifications(profile), [profile]);

  // The initial value covers an upload that had already failed before this page mounted. Undefined
  // means no popup, whereas an empty message still opens one.
  const [uploadError, setUploadError] = useState(uploadAvaStatus === 'FAILURE' ? message : undefined);
  // Leaving FAILURE, for example when a new upload starts, also removes the old popup.
  useChanged(uploadAvaStatus, status => setUploadError(status === 'FAILURE' ? message : undefined));

  const refresh = () => void dispatch(ProfileRequestAction());
  // The debounced function is what runs on focus, so quick switches between screens don't each
  // cause a request.
  useFocusEffect(useDebouncedCallback(refresh, FOCUS_DEBOUNCE_MS));
  // Runs at mount only, and skips the first action when the store already has a user.
  useMount(() => void (id || dispatch(ProfileOnfirstAction())));

  function showAvatar() {
    if (avatar) {
      NavigationServices.navigate('ImagesZoomViewer', { imageUrls: [avatar], hideIndicator: true });
    }
  }

  // The event is logged even when no id is known and the press opens nothing.
  function seeProfile() {
    logEvent({ name: 'click_view_my_profile_as_public' });
    if (id) {
      NavigationServices.navigate('PublicProfile', { userId: id });
    }
  }

  // Index 1 opens the followed people, and any other index opens the followers. The name goes
  // along as the title of the next screen.
  function showFollowers(index: number) {
    if (id) {
      NavigationServices.navigate('Followers', { fullname, screen: index === 1 ? 'FollowingTab' : 'FollowerTab' });
    }
  }

  // `refreshing` is fixed at false, so the pull indicator doesn't follow the progress of the
  // request.
  return (
    <Page reachesBottom>
      <ScrollView refreshControl={<RefreshControl refreshing={false} onRefresh={refresh} />}>
        <ProfileHeaderCard
          uploadAvaStatus={uploadAvaStatus}
          onAvatarPressed={changeAvatar}
          onFollowerPressed={showFollowers}
          onShowAvatarFull={showAvatar}
          seeProfile={seeProfile}
        />
        <GuestSignInPrompt />
        <PublishPhoneCard publishPhoneNumber={profile.publishPhoneNumber} />
        <VerificationList verificationItems={verificationItems} onVerify={verify} />
        <ListDataHeaderComponent
          childList={PROFILE_MENU_LIST}
          feedbackUnreadNumber={feedbackUnread}
          onPressedItem={openMenuRow}
        />
        <Text style={styles.version}>
          Phiên bản: {appVersion}.{buildNumber}
          {environments[SENTRY_ENV]}
        </Text>
      </ScrollView>
      <ActionSheet<AvatarSource>
        ref={avatarSheet}
        rows={avatarSources}
        title="Cập nhật ảnh đại diện"
        onSelection={requestAvatar}
      />
      {uploadError !== undefined && (
        <Popup
          title="Đã xảy ra lỗi"
          typeMessenger="ERROR"
          messenger={uploadError}
          onCancel={() => setUploadError(undefined)}
        />
      )}
    </Page>
  );
}

const styles = StyleSheet.create({
  version: {
    color: AppColors.tertiary_grey,
    fontSize: FSize.S12,
    fontStyle: 'italic',
    padding: AppSpaces.S16,
    textAlign: 'center',
  },
});
