import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import { get, put } from '@/services/endpoint';

export interface UnreadNotifications {
  numberUnreadNotification?: number | string;
}

export const getTotalUnreadNotificationApi = get<ResponseEnvelope<UnreadNotifications>>(
  '/private/notification/total-unread-notification',
);

/** Marks all notifications as seen, but not as opened. */
export const readAllNotificationApi = put('/private/notification/read-all-notifications');
