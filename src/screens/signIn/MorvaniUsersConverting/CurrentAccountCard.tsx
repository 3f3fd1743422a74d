/*
 * Shows the profile from the store in a bordered box with avatar, name and rating, and hangs a
 * round badge over its lower edge. The account type selects the badge's icon and spoken name from
 * one table. A type that is missing there simply has no badge, and the rest of the card is
 * unaffected.
 */
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { Avatar, Icon, Text } from '@/components/DesignKit';
import type { IconName } from '@/components/media/Icon';
import { RatingSummary } from '@/components/people/RatingSummary';
import type { AccountType } from '@/models/UserProfile';
import { userProfileSelector } from '@/state/selectors';
import { AppColors, AppTheme } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

const BADGE_SIZE_PX = AppSpaces.S24;
/** How far the badge overlaps the box. */
const BADGE_OVERLAP_PX = AppSpaces.S12;

/**
 * Partial, because AccountType has values without a badge. The name is read by screen readers
 * only, as the badge shows just an icon.
 */
const badges: Partial<Record<AccountType, [icon: IconName, name: string]>> = {
  FACEBOOK: ['facebookid_button', 'Tài khoản Facebook'],
  ZALO: ['zalo', 'Tài khoản Zalo'],
  APPLE: ['appleid_button', 'Tài khoản Apple'],
  GOOGLE: ['googleid_button', 'Tài khoản Google'],
  PHONE: ['call', 'Tài khoản số điện thoại'],
};

/** The signed-in user, with a badge for the account type. */
export function CurrentAccountCard() {
  // The equality function decides whether a store change renders the card again.
  const profile = useSelector(userProfileSelector.selector, userProfileSelector.equalityFn);
  const { accountType, avatar, fullname, rating, numberOfRating } = profile;
  // The empty array covers both a profile without a type and a type without an entry. Icon and
  // name are then undefined, and the badge is left out.
  const [icon, name] = (accountType && badges[accountType]) ?? [];
  // The phone badge is a small white icon on an orange disc. The others get no colour of their own
  // here and fill the whole badge.
  const isPhone = accountType === 'PHONE';

  return (
    <View style={styles.card}>
      <Text style={styles.label}>Tài khoản đang sử dụng</Text>
      <View style={styles.box}>
        <Avatar source={{ uri: avatar }} size="large" />
        <View style={styles.person}>
          <Text numberOfLines={1} style={styles.name}>
            {fullname}
          </Text>
          <RatingSummary rating={rating} numberOfRating={numberOfRating} />
        </View>
      </View>
      {icon && (
        <View accessible accessibilityLabel={name} role="img" style={[styles.badge, isPhone && styles.phone]}>
          <Icon icon={icon} size={isPhone ? 'small' : BADGE_SIZE_PX} color={isPhone ? AppColors.white : null} />
        </View>
      )}
    </View>
  );
}

/**
 * The person column may shrink, so a long name is cut to one line instead of pushing the box
 * beyond its maximum width. The badge's radius is half its size, which makes it a circle, and its
 * negative top margin pulls it up over the box.
 */
const styles = StyleSheet.create({
  card: { alignItems: 'center' },
  label: { color: AppColors.tertiary_grey, marginBottom: AppSpaces.S8 },
  box: {
    alignItems: 'center',
    borderColor: AppColors.tertiary_grey_2,
    borderRadius: AppSpaces.S16,
    borderWidth: 1,
    flexDirection: 'row',
    gap: AppSpaces.S12,
    maxWidth: '90%',
    padding: AppSpaces.S16,
  },
  person: { flexShrink: 1, gap: AppSpaces.S4 },
  name: { fontWeight: '700' },
  badge: {
    alignItems: 'center',
    backgroundColor: AppColors.white,
    borderRadius: BADGE_SIZE_PX / 2,
    height: BADGE_SIZE_PX,
    justifyContent: 'center',
    marginTop: -BADGE_OVERLAP_PX,
    width: BADGE_SIZE_PX,
  },
  phone: { backgroundColor: AppTheme.colors.orange },
});
