/*
 * Describes the calls that list and count notifications, mark them, and read or change the
 * settings. Being seen and being opened are separate states, so the calls that mark them aren't
 * interchangeable.
 */
import type { NotificationRecord } from '@/models/NotificationRecord';
import type { NotificationSettingsData } from '@/models/NotificationSettingsData';
import type { Pageable, ResponseEnvelope } from '@/models/ResponseEnvelope';
import { get, put } from '@/services/endpoint';

/**
 * The count may arrive as a number or as text, so convert it before comparing or adding: `'9' + 1`
 * would give `'91'`.
 */
export interface UnreadNotifications {
  numberUnreadNotification?: number | string;
}

export const getNotificationsApi = get<
  ResponseEnvelope<unknown, NotificationRecord>,
  Pick<Pageable, 'limit' | 'offset'>
>('/private/notification');

export const getTotalUnreadNotificationApi = get<ResponseEnvelope<UnreadNotifications>>(
  '/private/notification/total-unread-notification',
);

/** Marks all notifications as seen, but not as opened. */
export const readAllNotificationApi = put('/private/notification/read-all-notifications');

/** Marks all notifications as opened. */
export const clickAllNotificationApi = put('/private/notification/click-all-notifications');

/** Marks one notification as opened. */
export const maskAsReadANotificationApi = put<ResponseEnvelope, { notificationId: number }>(
  '/private/notification/click-notification',
);

export const getNotificationSettingsApi = get<ResponseEnvelope<NotificationSettingsData>>(
  '/private/notification/notification-settings',
);

/**
 * Shares its path with the read above and differs in the method. It sends the same settings type
 * that the read returns.
 */
export const updateNotificationSettingsApi = put<ResponseEnvelope, NotificationSettingsData>(
  '/private/notification/notification-settings',
);
