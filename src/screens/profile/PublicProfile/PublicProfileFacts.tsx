/*
 * Draws a user's avatar, name, rating and counts and, unless the profile is the signed-in user's
 * own, the follow and report buttons. The follower count is worked out on each render from the
 * loaded record and the current follow state, so it moves with the button without loading the
 * profile again. Both buttons hand their action to isNotGuestAccount and do not run it themselves.
 */
import { StyleSheet, View } from 'react-native';

import { TouchableDebounce } from '@/components/CommonComponents';
import { Avatar, Button, Row, Text } from '@/components/DesignKit';
import { RatingSummary } from '@/components/people/RatingSummary';
import { isNotGuestAccount } from '@/flows/gates/isNotGuestAccount';
import { useFollow } from '@/hooks/people/useFollow';
import type { PublicProfile } from '@/models/PublicProfile';
import { AppColors } from '@/theme/colors';
import { isNarrow } from '@/theme/scaling';
import { AppSpaces, FSize } from '@/theme/sizes';
import { NavigationServices } from '@/utils/NavigationServices';

interface PublicProfileFactsProps {
  profile: PublicProfile;
  isOwn: boolean;
  /** Disables both buttons. */
  isBlocked: boolean;
}

/** Who a user is, with the buttons to follow and to report them. */
export function PublicProfileFacts({ profile, isOwn, isBlocked }: PublicProfileFactsProps) {
  // A record without isFollowed counts as not followed; Number(undefined) would turn the follower
  // count into NaN.
  const { id, avatar, fullname, rating, numberOfRating, feedbackRate, isFollowed = false } = profile;
  // With 10 followers loaded and isFollowed true, unfollowing gives 10 + 0 - 1 = 9 and following
  // again gives 10 + 1 - 1 = 10. A missing or non-numeric count starts from 0, and Math.max keeps
  // 0 + 0 - 1 from showing as -1.
  const { followed, loading, toggle } = useFollow(id, { optimistic: true });
  // The record counts the signed-in user as it was loaded.
  const followers = Math.max(0, (Number(profile.numberOfFollowers) || 0) + Number(followed) - Number(isFollowed));

  // Does nothing without an avatar, in step with the disabled touchable around the picture.
  const showAvatar = () =>
    avatar && NavigationServices.navigate('ImagesZoomViewer', { imageUrls: [avatar], hideIndicator: true });

  return (
    <View style={styles.block}>
      <Row style={styles.person}>
        <TouchableDebounce accessibilityLabel="Xem ảnh đại diện" disabled={!avatar} onPress={showAvatar}>
          <Avatar source={{ uri: avatar }} size={AppSpaces.S88} />
        </TouchableDebounce>
        <View style={styles.texts}>
          <Text accessibilityRole="header" numberOfLines={1} style={styles.name}>
            {fullname}
          </Text>
          <RatingSummary numberOfRating={Number(numberOfRating) || 0} rating={Number(rating) || 0} />
          <Text numberOfLines={1} style={styles.counts}>
            <Text style={styles.count}>{followers}</Text> quan tâm <Text style={styles.count}>•</Text>{' '}
            <Text style={styles.count}>{feedbackRate ?? 0}% </Text>phản hồi
          </Text>
        </View>
      </Row>
      {!isOwn && (
        <Row style={styles.buttons}>
          <Button
            buttonColor={followed ? AppColors.white : undefined}
            buttonStyle={styles.button}
            disabled={isBlocked}
            height={AppSpaces.S40}
            loading={loading}
            title={followed ? 'Bỏ quan tâm' : 'Quan tâm'}
            type={followed ? 'outline' : 'solid'}
            onPress={() => isNotGuestAccount(toggle, true)}
          />
          <Button
            buttonStyle={styles.button}
            disabled={isBlocked}
            height={AppSpaces.S40}
            title="Báo cáo"
            onPress={() =>
              isNotGuestAccount(() => NavigationServices.navigate('ReportUser', { reportUserId: id }), true)
            }
          />
        </Row>
      )}
    </View>
  );
}

/**
 * The row is as high as the avatar, and the texts take the width that is left, so a long name is
 * cut to one line and does not push the avatar aside.
 */
const styles = StyleSheet.create({
  block: { gap: AppSpaces.S16, padding: AppSpaces.S16, paddingTop: AppSpaces.S8 },
  person: { gap: AppSpaces.S16, height: AppSpaces.S88 },
  texts: { flex: 1, gap: AppSpaces.S4 },
  name: { fontSize: isNarrow ? FSize.S18 : FSize.S24, fontWeight: '700' },
  counts: { fontSize: FSize.S12 },
  count: { fontSize: FSize.S12, fontWeight: '700' },
  buttons: { gap: AppSpaces.S12 },
  button: { flex: 1 },
});
