/*
 * Draws the top of the profile page: the avatar with its upload state, the name and rating, and a
 * row of four counters. It reads the profile from the store itself, while its owner supplies the
 * upload status and the callbacks for presses. Until the profile has an id, a placeholder takes
 * the place of the name and rating, but the rest is drawn already. The first two counters can be
 * pressed and report their position, and the other two only display.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { HitSlop } from '@/components/buttons/HitSlop';
import { TouchableDebounce } from '@/components/CommonComponents';
import { Avatar, Icon, Text } from '@/components/DesignKit';
import { PlaceHolderLineItem } from '@/components/feedback/PlaceHolderLineItem';
import { PhotoVeil } from '@/components/media/PhotoVeil';
import { RatingSummary } from '@/components/people/RatingSummary';
import { useCurrentLocale } from '@/hooks/locale/useCurrentLocale';
import type { RequestStatus } from '@/models/RequestStatus';
import { userProfileSelector } from '@/state/selectors';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

import { ProfileCounter } from './ProfileCounter';

interface ProfileHeaderCardProps {
  /**
   * Only REQUEST has a visible effect here, namely the spinner over the avatar. Failures are left
   * to the owner.
   */
  uploadAvaStatus?: RequestStatus;
  /**
   * Can't be triggered while the profile has no avatar, because the frame is disabled then.
   */
  onShowAvatarFull: () => void;
  /** Changes the avatar. */
  onAvatarPressed: () => void;
  /** Opens the public profile. */
  seeProfile: () => void;
  /** `index` is 0 for the followers and 1 for the followed users. */
  onFollowerPressed: (index: number) => void;
}

/** The user's avatar, name, rating and counters. */
export function ProfileHeaderCard({
  uploadAvaStatus,
  onShowAvatarFull,
  onAvatarPressed,
  seeProfile,
  onFollowerPressed,
}: ProfileHeaderCardProps) {
  const profile = useSelector(userProfileSelector.selector, userProfileSelector.equalityFn);
  const locale = useCurrentLocale();
  // The counts are converted before adding, because strings would be joined: '3' and '4' must give
  // 7, not '34'. A missing count adds 0.
  const numberOfItems = Number(profile.numberOfSelling ?? 0) + Number(profile.numberOfSold ?? 0);

  // The add button comes after the avatar and the veil, so it is drawn above both and can still be
  // pressed during an upload. A missing feedback rate is shown as 0.
  return (
    <View style={styles.card}>
      <View style={styles.person}>
        <View>
          <TouchableDebounce
            accessibilityLabel="Xem ảnh đại diện"
            disabled={!profile.avatar}
            onPress={onShowAvatarFull}
            style={styles.frame}
          >
            <Avatar source={{ uri: profile.avatar }} size={AVATAR_SIZE_PX} />
          </TouchableDebounce>
          {uploadAvaStatus === 'REQUEST' && (
            <PhotoVeil borderRadius={FRAME_SIZE_PX / 2} style={styles.uploading}>
              <ActivityIndicator accessibilityLabel="Đang tải ảnh lên" color={AppColors.primary_yellow} />
            </PhotoVeil>
          )}
          <TouchableDebounce
            accessibilityLabel="Đổi ảnh đại diện"
            hitSlop={HitSlop}
            onPress={onAvatarPressed}
            style={styles.add}
          >
            <Icon color={AppColors.white} icon="add" size="small" />
          </TouchableDebounce>
        </View>
        <View style={styles.texts}>
          {profile.id ? (
            <>
              <Text accessibilityRole="header" numberOfLines={2} style={styles.name}>
                {profile.fullname}
              </Text>
              <RatingSummary rating={profile.rating} numberOfRating={profile.numberOfRating} />
            </>
          ) : (
            <PlaceHolderLineItem />
          )}
          {!!locale && <Text style={styles.locale}>{locale.shortName}</Text>}
        </View>
        <TouchableDebounce accessibilityLabel="Xem trang công khai" onPress={seeProfile} style={styles.arrow}>
          <Icon icon="ico_24_arrows_next_ui" />
        </TouchableDebounce>
      </View>
      <View style={styles.counters}>
        <ProfileCounter count={profile.numberOfFollowers} text="Quan tâm" onPress={() => onFollowerPressed(0)} />
        <View style={styles.line} />
        <ProfileCounter count={profile.numberOfFollowing} text="Đang quan tâm" onPress={() => onFollowerPressed(1)} />
        <View style={styles.line} />
        <ProfileCounter count={numberOfItems} text="Mặt hàng" />
        <View style={styles.line} />
        <ProfileCounter count={profile.feedbackRate ?? 0} text="% phản hồi" percent />
      </View>
    </View>
  );
}

/**
 * Must stay above the styles, which use it as soon as the module loads. The component may stand
 * earlier because it reads both sizes only when it renders.
 */
const FRAME_SIZE_PX = 88;
/**
 * Leaves room for the frame's border of 1 on each side: 88 - 2 = 86.
 */
const AVATAR_SIZE_PX = FRAME_SIZE_PX - 2;

/**
 * A radius of half the frame size, 88 / 2 = 44, makes the frame a circle, and the veil uses the
 * same value to cover it exactly. `pointerEvents: 'none'` lets touches pass through the veil to
 * the avatar below. The negative margin of the counters takes back S8 of the card's S16 padding on
 * each side.
 */
const styles = StyleSheet.create({
  card: { gap: AppSpaces.S24, paddingHorizontal: AppSpaces.S16, paddingVertical: AppSpaces.S24 },
  person: { alignItems: 'center', flexDirection: 'row', gap: AppSpaces.S16 },
  frame: { borderColor: AppColors.tertiary_grey_3, borderRadius: FRAME_SIZE_PX / 2, borderWidth: 1 },
  uploading: { pointerEvents: 'none' },
  add: {
    alignItems: 'center',
    backgroundColor: AppColors.black,
    borderColor: AppColors.white,
    borderRadius: AppSpaces.S12,
    borderWidth: 1,
    bottom: 0,
    height: AppSpaces.S24,
    justifyContent: 'center',
    position: 'absolute',
    right: 0,
    width: AppSpaces.S24,
  },
  texts: { flex: 1, gap: AppSpaces.S4 },
  name: { fontSize: FSize.S20, fontWeight: '700' },
  locale: { color: AppColors.tertiary_grey, fontSize: FSize.S12 },
  arrow: {
    alignItems: 'center',
    backgroundColor: AppColors.tertiary_grey_3,
    borderRadius: AppSpaces.S20,
    height: AppSpaces.S40,
    justifyContent: 'center',
    width: AppSpaces.S40,
  },
  // The four counters need almost the full width of a narrow phone.
  counters: { flexDirection: 'row', marginHorizontal: -AppSpaces.S8 },
  line: { backgroundColor: AppColors.tertiary_grey_3, width: 1 },
});
