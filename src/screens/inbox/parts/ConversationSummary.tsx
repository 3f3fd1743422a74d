/*
 * Draws the content of a conversation row and composes the sentence a screen reader says for it.
 * Both take the badge and the unread state from the same two helpers, so what is seen and what is
 * heard agree. The row is memoized and has a fixed height, and its age text alone keeps a timer to
 * stay current. The whole summary ignores touches, leaving them to whatever wraps it.
 */
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ImagesPNG } from '@/assets/ImagesPNG';
import { Avatar, Icon, Text, Thumbnail } from '@/components/DesignKit';
import { Markdown } from '@/components/text/Markdown';
import { readMarkdown } from '@/components/text/parseMarkdown';
import { useInterval } from '@/hooks/timing/useInterval';
import type { ConversationItem } from '@/models/ConversationItem';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { fromNow } from '@/utils/fromNow';

import { messagePreview } from './messagePreview';

/**
 * Also the list's estimated row height, so the estimate follows when the row's height is changed
 * here.
 */
export const ROW_HEIGHT_PX = 88;
const AGE_REFRESH_MS = 60_000;

/**
 * A missing count gives NaN, and NaN > 0 is false, so the row counts as read. A count that comes
 * as the string "2" still works.
 */
export const isUnread = ({ numberOfUnreadMessages }: ConversationItem) => Number(numberOfUnreadMessages) > 0;

/**
 * Whatever is neither ADMIN nor BUY gets the selling badge, including a row without a type.
 */
const badgeOf = ({ transactionType }: ConversationItem) =>
  transactionType === 'ADMIN' ? undefined : transactionType === 'BUY' ? 'Mua' : 'Bán';

/** What a screen reader says for the row, including what only its dot and icons show. */
export const describeConversation = (row: ConversationItem) =>
  [
    row.title,
    badgeOf(row),
    isUnread(row) && `${row.numberOfUnreadMessages} tin chưa đọc`,
    row.isBlocked === true && 'đã chặn',
    row.canNotification === false && 'đã tắt thông báo',
    readMarkdown(row.latestMessage ?? ''),
  ]
    .filter(Boolean)
    .join(', ');

/**
 * The memo compares the row by identity, so an update must replace the object. A row changed in
 * place would keep its old look.
 */
export const ConversationSummary = memo(function ConversationSummary({ row }: { row: ConversationItem }) {
  const badge = badgeOf(row);
  // The logo stands in only for an ADMIN row without an avatar. An ADMIN row that has one shows
  // its own.
  const avatar = !row.avatar && row.transactionType === 'ADMIN' ? ImagesPNG.logo : { uri: row.avatar };
  // The !! before the thumbnail turns an empty address into false, so no bare string ends up
  // inside a View.
  return (
    <View style={styles.row}>
      <Avatar size="large" source={avatar} />
      {isUnread(row) && <UnreadDot />}
      <View style={styles.texts}>
        <View style={styles.line}>
          <Text numberOfLines={1} style={styles.title}>
            {row.title}
          </Text>
          {badge && <Text style={[styles.badge, badge === 'Mua' ? styles.buying : styles.selling]}>{badge}</Text>}
          {row.isBlocked === true && <Icon icon="blocked" size="small" color={AppColors.tertiary_grey} />}
          {row.canNotification === false && (
            <Icon icon="notifications_off" size="small" color={AppColors.tertiary_grey} />
          )}
        </View>
        <View style={styles.line}>
          <Markdown numberOfLines={1} styles={{ text: [styles.message, isUnread(row) && styles.unreadMessage] }}>
            {messagePreview(row.latestMessage)}
          </Markdown>
          <View style={styles.separator} />
          <Age time={row.updatedAt} />
        </View>
      </View>
      {!!row.productThumbImage && <Thumbnail source={{ uri: row.productThumbImage }} width={56} height={56} />}
    </View>
  );
});

/**
 * Absolutely positioned, so the dot takes no room and the texts don't shift when a conversation is
 * read.
 */
const UnreadDot = () => <View style={styles.unreadDot} />;

/** Keeps itself current, since its row re-renders only when the conversation changes. */
function Age({ time }: { time?: string }) {
  // The count is never read. Changing it is what makes the component render again.
  const [, setTicks] = useState(0);
  useInterval(() => setTicks(ticks => ticks + 1), AGE_REFRESH_MS);
  // Drops the word for "ago" to save width: "5 phút trước" would become "5 phút". Without a time
  // the text is empty.
  return <Text style={styles.age}>{time ? fromNow(time).replace('trước', '').trim() : ''}</Text>;
}

/**
 * On a narrow row the title and the message shrink, while the badge and the age keep their full
 * width.
 */
const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    borderBottomColor: AppColors.tertiary_grey_3,
    borderBottomWidth: 1,
    flexDirection: 'row',
    gap: AppSpaces.S12,
    height: ROW_HEIGHT_PX,
    paddingHorizontal: AppSpaces.S16,
    // A link in the message, or a picture under the mouse, would take the row's tap or swipe.
    pointerEvents: 'none',
  },
  unreadDot: {
    backgroundColor: AppColors.primary_pink,
    borderRadius: AppSpaces.S8,
    height: AppSpaces.S16,
    // Half on the avatar.
    left: AppSpaces.S8,
    position: 'absolute',
    width: AppSpaces.S16,
  },
  texts: { flex: 1, gap: AppSpaces.S4 },
  line: { alignItems: 'center', flexDirection: 'row', gap: AppSpaces.S6 },
  title: { flexShrink: 1, fontWeight: '700' },
  badge: {
    borderRadius: AppSpaces.S8,
    flexShrink: 0,
    fontSize: FSize.S10,
    fontWeight: '600',
    overflow: 'hidden',
    paddingHorizontal: AppSpaces.S8,
    paddingVertical: AppSpaces.S1,
  },
  buying: { backgroundColor: AppColors.secondary_pink, color: AppColors.primary_pink },
  selling: { backgroundColor: AppColors.secondary_green, color: AppColors.primary_green },
  message: { color: AppColors.tertiary_grey, flexShrink: 1, fontSize: FSize.S14, fontWeight: '500' },
  unreadMessage: { color: AppColors.black, fontWeight: '600' },
  separator: { backgroundColor: AppColors.tertiary_grey_2, borderRadius: 2, height: 4, width: 4 },
  age: { color: AppColors.tertiary_grey, flexShrink: 0, fontSize: FSize.S12 },
});
