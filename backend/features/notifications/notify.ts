import { isDeepStrictEqual } from 'node:util';

import type { NotificationData, NotificationTypeName } from '@/models/NotificationRecord';
import { ALL_NOTIFICATIONS_ON, type NotificationSettingsData } from '@/models/NotificationSettingsData';
import type { PushActionCode } from '@/models/PushMessage';

import type { Backend } from '../../core/backend';
import { nextId, type Person } from '../../core/db';
import { escapeMarkdown } from '../../core/markdown';
import { sendPush } from '../devices/push';
import { pictureUrl } from '../pictures/links';

import type { Notification } from './records';

/** Chat messages have the inbox, so they are only pushed. */
type Kind = NotificationTypeName | 'CHAT';

export interface Notice {
  kind: Kind;
  /** Both are plain text, which may hold what users have written. */
  title: string;
  text: string;
  /** What it is about: the name of an item's picture or a person's avatar. */
  image?: string;
  /** The name of a small picture over the corner of `image`: the person behind it. */
  cornerImage?: string;
  /** The ids that the kind's screen needs. Pictures are the names of stored images. */
  data?: NotificationData;
  /** Sends no push message, as for a vote. */
  isOnlyListed?: boolean;
}

/** The push action of the kinds that aren't one. Without an action, a tap on the message only opens the app. */
const pushActions: Record<Exclude<Kind, PushActionCode>, PushActionCode | undefined> = {
  VERIFY_ID: 'VERIFY_ID_APPROVED',
  YOUR_PRODUCT_OVERPRICED: 'YOUR_PRODUCT_RESONABLE',
  NEW_COMMENT_FOR_PRODUCT: 'PRODUCT_COMMENT',
  NEW_REPLY_YOUR_COMMENT: 'PRODUCT_COMMENT',
  NEW_FOLLOWER: undefined,
  CREATE_GREETING_CARD: undefined,
  RECEIVE_RATING: undefined,
  ADMIN_PUSH_NOTIFICATION: undefined,
};

const settingOf: Partial<Record<Kind, keyof NotificationSettingsData>> = {
  CHAT: 'settingAskMessageNotification',
  RECEIVE_NEW_OFFER: 'settingAskMessageNotification',
  PRODUCT_SUPPORT_CONVERSATION: 'settingAskMessageNotification',
  NEW_FOLLOWER: 'settingFollowNotification',
  NEW_FOLLOWER_PRODUCT: 'settingFollowNotification',
};

export const settingsOf = ({ notificationSettings }: Person): NotificationSettingsData => ({
  ...ALL_NOTIFICATIONS_ON,
  ...notificationSettings,
});

/** Only the list reads these. */
const NOT_PUSHED = {
  followerId: undefined,
  following: undefined,
  rating: undefined,
  badge: undefined,
  parentCommentId: undefined,
};

export const entryTitle = ({ title, text }: Pick<Notice, 'title' | 'text'>) =>
  `**${escapeMarkdown(title)}**\n${escapeMarkdown(text)}`.trim();

export const withPictureUrls = (backend: Backend, data: NotificationData): NotificationData => ({
  ...data,
  thumbImage: data.thumbImage && pictureUrl(backend, data.thumbImage),
  avatar: data.avatar && pictureUrl(backend, data.avatar),
  badge: data.badge?.map(name => pictureUrl(backend, name, 'sm')),
});

/**
 * Tells a person what has happened: writes an entry in their notification list and sends a push message, unless they
 * have switched such messages off. An id that belongs to nobody is ignored.
 *
 *   notify(backend, thread.authorId, {
 *     kind: 'FORUM_THREAD_COMMENT',
 *     title: 'Bình luận mới',
 *     text: `${me.fullname} đã bình luận về bài viết của bạn.`,
 *     image: me.avatar,
 *     data: { threadId: thread.id, commentId: comment.id },
 *   });
 */
export function notify(backend: Backend, personId: number, notice: Notice): void {
  const { db } = backend;
  const { kind, title, text, image, cornerImage, data = {}, isOnlyListed } = notice;
  const person = db.people.find(({ id }) => id === personId);
  if (!person) {
    return;
  }
  if (kind !== 'CHAT') {
    const entry = { personId, typeName: kind, title: entryTitle(notice), data };
    // Somebody who votes or follows again and again doesn't fill the list.
    const isRepeated = (other: Notification) => !other.clickedAt && isDeepStrictEqual({ ...other, ...entry }, other);
    db.notifications = db.notifications.filter(other => !isRepeated(other));
    const id = nextId(db.notifications);
    db.notifications.push({ ...entry, id, imageLeft: cornerImage, imageRight: image, createdAt: new Date() });
  }

  const setting = settingOf[kind];
  if (!isOnlyListed && (!setting || settingsOf(person)[setting])) {
    const fields = { ...withPictureUrls(backend, data), ...NOT_PUSHED };
    const action = kind in pushActions ? pushActions[kind as keyof typeof pushActions] : (kind as PushActionCode);
    const imageUrl = image && pictureUrl(backend, image);
    // A thread opens at one of its own comments, not at a reply.
    const commentId = data.parentCommentId ?? data.commentId;
    sendPush(backend, person, { title, text, data: { ...fields, commentId, imageUrl, action } });
  }
}
