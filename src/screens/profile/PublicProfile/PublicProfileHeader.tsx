/*
 * Stacks two layers in the centre of the common header and cross-fades them as openness moves
 * between 0 and 1. The caller owns and animates that value; here it is only interpolated into two
 * opacities. The isOpen flag changes at once, ahead of the fade, and hides the inactive layer from
 * screen readers.
 */
import { Animated, Easing, StyleSheet } from 'react-native';

import { Header as CommonHeader } from '@/components/CommonComponents';
import { Avatar, Text } from '@/components/DesignKit';
import { RatingSummary } from '@/components/people/RatingSummary';
import type { PublicProfile } from '@/models/PublicProfile';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

interface PublicProfileHeaderProps {
  profile?: PublicProfile;
  /** 1 while the block of facts below is open, 0 while it is folded. */
  openness: Animated.Value;
  isOpen: boolean;
}

/** Shows the user's presence, or who they are once the block below has folded. */
export function PublicProfileHeader({ profile, openness, isOpen }: PublicProfileHeaderProps) {
  // The centre stays empty until a profile is passed.
  return <CommonHeader center={profile && <HeaderCenter profile={profile} openness={openness} isOpen={isOpen} />} />;
}

function HeaderCenter({ profile, openness, isOpen }: PublicProfileHeaderProps & { profile: PublicProfile }) {
  const { avatar, fullname, lastOnline, rating, numberOfRating } = profile;
  // Each layer fades within its own half of the range, so the two are never visible together. At
  // openness 0.25 the presence layer is at 0 while the name layer is partly visible; at 0.5 both
  // are at 0.
  const opacityFor = (outputRange: number[]) =>
    openness.interpolate({ inputRange: [0, 0.5, 1], outputRange, easing: Easing.ease });

  return (
    <Animated.View style={styles.center}>
      <Animated.View aria-hidden={!isOpen} style={[styles.layer, { opacity: opacityFor([0, 0, 1]) }]}>
        {!!lastOnline && (
          <Text numberOfLines={1} style={styles.online}>
            {lastOnline}
          </Text>
        )}
      </Animated.View>
      <Animated.View aria-hidden={isOpen} style={[styles.layer, { opacity: opacityFor([1, 0, 0]) }]}>
        <Avatar source={{ uri: avatar }} />
        <Animated.View style={styles.texts}>
          <Text numberOfLines={1} style={styles.name}>
            {fullname}
          </Text>
          <RatingSummary numberOfRating={Number(numberOfRating) || 0} rating={Number(rating) || 0} />
        </Animated.View>
      </Animated.View>
    </Animated.View>
  );
}

/**
 * The layers are positioned absolutely over each other and add no size of their own, so center has
 * to take its room from the header through flex and alignSelf.
 */
const styles = StyleSheet.create({
  center: { alignSelf: 'stretch', flex: 1, marginRight: AppSpaces.S16 },
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    flexDirection: 'row',
    gap: AppSpaces.S8,
    justifyContent: 'center',
    paddingHorizontal: AppSpaces.S8,
  },
  online: { color: AppColors.primary_green, fontWeight: '600' },
  texts: { flexShrink: 1 },
  name: { fontWeight: '700' },
});
