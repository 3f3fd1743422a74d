/*
 * Draws one list row for a received rating: a dot and avatar, then the time, the title and a card
 * with stars above a scrolling line of badges. The row keeps no state and has no press handler of
 * its own. An empty `clickedAt` colours the dot and rings the avatar, while `startsDay` puts a
 * date line above the row. `memo` skips a new render while the props stay shallowly equal.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { Avatar, Icon, Text } from '@/components/DesignKit';
import { ScrollRow } from '@/components/layout/ScrollRow';
import { Markdown } from '@/components/text/Markdown';
import { Picture } from '@/platform/images/images';
import { AppColors, AppTheme } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { fromNow } from '@/utils/fromNow';

import { LineOfDate } from './LineOfDate';
import type { NotificationItemProps } from './NormalNotificationItem';

/**
 * Positions count from 0, so `star < rating` fills as many stars as the rating: 3 fills positions
 * 0, 1 and 2 and leaves 3 and 4 in the tertiary colour.
 */
const STARS = [0, 1, 2, 3, 4];
/**
 * Taken out at module level because the style sheet below needs `primary` too, outside the
 * component.
 */
const { primary, tertiary } = AppTheme.colors;

/** A rating that the user has received. It leads nowhere, so only "Đọc tất cả" marks it as opened. */
export const ReviewNotificationItem = memo(function ReviewNotificationItem({
  notification: { title, createdAt, clickedAt, imageLeft, data },
  startsDay,
}: NotificationItemProps) {
  // A missing rating counts as 0, which leaves all five stars unfilled and reads "0 sao". A
  // fraction fills the star it reaches into: 3.5 colours four, since 3 < 3.5, while the label
  // still says 3.5.
  const rating = data.rating ?? 0;
  return (
    <>
      {startsDay && <LineOfDate current={createdAt} />}
      <View style={styles.row}>
        <View style={[styles.dot, !clickedAt && styles.unopenedDot]} />
        <Avatar source={{ uri: imageLeft }} style={!clickedAt && styles.unopenedAvatar} />
        <View style={styles.texts}>
          <Text style={styles.time}>{fromNow(createdAt)}</Text>
          <Markdown styles={{ text: styles.title }}>{title && `# ${title.trim()}`}</Markdown>
          <View style={styles.card}>
            <View accessible accessibilityLabel={`${rating} sao`} accessibilityRole="image" style={styles.strip}>
              {STARS.map(star => (
                <Icon key={star} icon="star" size={AppSpaces.S12} color={star < rating ? primary : tertiary} />
              ))}
            </View>
            <View style={styles.divider} />
            <ScrollRow contentContainerStyle={styles.strip}>
              {data.badge?.map(uri => (
                <View key={uri} style={styles.badge}>
                  <Picture accessibilityLabel="" source={{ uri }} contentFit="contain" style={styles.badgePicture} />
                </View>
              ))}
            </ScrollRow>
          </View>
        </View>
      </View>
    </>
  );
});

/**
 * The dot has its size in `dot` and its colour in `unopenedDot`, so an opened row keeps the empty
 * space and its texts don't move sideways.
 */
const styles = StyleSheet.create({
  row: {
    borderBottomColor: AppColors.tertiary_grey_3,
    borderBottomWidth: 1,
    flexDirection: 'row',
    gap: AppSpaces.S8,
    paddingBottom: AppSpaces.S16,
    paddingHorizontal: AppSpaces.S16,
    paddingTop: AppSpaces.S12,
  },
  dot: { borderRadius: AppSpaces.S4, height: AppSpaces.S8, marginTop: AppSpaces.S16, width: AppSpaces.S8 },
  unopenedDot: { backgroundColor: primary },
  unopenedAvatar: { borderColor: primary, borderWidth: 1.5 },
  texts: { flex: 1, gap: AppSpaces.S4 },
  time: { color: AppColors.tertiary_grey, fontSize: FSize.S12 },
  title: { fontSize: FSize.S12, lineHeight: 20 },
  card: {
    backgroundColor: AppColors.white,
    borderColor: AppColors.tertiary_grey_3,
    borderRadius: AppSpaces.S8,
    borderWidth: 1,
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.08)',
    gap: AppSpaces.S8,
    marginTop: AppSpaces.S4,
    padding: AppSpaces.S12,
  },
  strip: { flexDirection: 'row', gap: AppSpaces.S6 },
  divider: { backgroundColor: AppColors.tertiary_grey_3, height: 1 },
  badge: {
    alignItems: 'center',
    backgroundColor: primary,
    borderRadius: AppSpaces.S20,
    height: AppSpaces.S40,
    justifyContent: 'center',
    width: AppSpaces.S40,
  },
  badgePicture: { borderRadius: AppSpaces.S18, height: AppSpaces.S36, width: AppSpaces.S36 },
});
