import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { TouchableDebounce } from '@/components/CommonComponents';
import { Avatar, Text } from '@/components/DesignKit';
import { PlaceHolderLineItem } from '@/components/feedback/PlaceHolderLineItem';
import { RatingSummary } from '@/components/people/RatingSummary';
import { useCurrentLocale } from '@/hooks/locale/useCurrentLocale';
import { userProfileSelector } from '@/state/selectors';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

import { ProfileCounter } from './ProfileCounter';

interface ProfileHeaderCardProps {
  onShowAvatarFull: () => void;
}

/** The user's avatar, name, rating and counters. */
export function ProfileHeaderCard({ onShowAvatarFull }: ProfileHeaderCardProps) {
  const profile = useSelector(userProfileSelector.selector, userProfileSelector.equalityFn);
  const locale = useCurrentLocale();
  const numberOfItems = Number(profile.numberOfSelling ?? 0) + Number(profile.numberOfSold ?? 0);

  return (
    <View style={styles.card}>
      <View style={styles.person}>
        <TouchableDebounce
          accessibilityLabel="Xem ảnh đại diện"
          disabled={!profile.avatar}
          onPress={onShowAvatarFull}
          style={styles.frame}
        >
          <Avatar source={{ uri: profile.avatar }} size={AVATAR_SIZE_PX} />
        </TouchableDebounce>
        <View style={styles.texts}>
          {profile.id ? (
            <>
              <Text accessibilityRole="header" numberOfLines={1} style={styles.name}>
                {profile.fullname}
              </Text>
              <RatingSummary rating={profile.rating} numberOfRating={profile.numberOfRating} />
            </>
          ) : (
            <PlaceHolderLineItem />
          )}
          {!!locale && <Text style={styles.locale}>{locale.shortName}</Text>}
        </View>
      </View>
      <View style={styles.counters}>
        <ProfileCounter count={profile.numberOfFollowers} text="Quan tâm" />
        <View style={styles.line} />
        <ProfileCounter count={profile.numberOfFollowing} text="Đang quan tâm" />
        <View style={styles.line} />
        <ProfileCounter count={numberOfItems} text="Mặt hàng" />
        <View style={styles.line} />
        <ProfileCounter count={profile.feedbackRate ?? 0} text="% phản hồi" percent />
      </View>
    </View>
  );
}

const FRAME_SIZE_PX = 88;
const AVATAR_SIZE_PX = FRAME_SIZE_PX - 2;

const styles = StyleSheet.create({
  card: { gap: AppSpaces.S24, paddingHorizontal: AppSpaces.S16, paddingVertical: AppSpaces.S24 },
  person: { alignItems: 'center', flexDirection: 'row', gap: AppSpaces.S16 },
  frame: { borderColor: AppColors.tertiary_grey_3, borderRadius: FRAME_SIZE_PX / 2, borderWidth: 1 },
  texts: { flex: 1, gap: AppSpaces.S4 },
  name: { fontSize: FSize.S20, fontWeight: '700' },
  locale: { color: AppColors.tertiary_grey, fontSize: FSize.S12 },
  // The four counters need almost the full width of a narrow phone.
  counters: { flexDirection: 'row', marginHorizontal: -AppSpaces.S8 },
  line: { backgroundColor: AppColors.tertiary_grey_3, width: 1 },
});
