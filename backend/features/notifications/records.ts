import type { NotificationData, NotificationTypeName } from '@/models/NotificationRecord';
import type { NotificationSettingsData } from '@/models/NotificationSettingsData';

/** An entry of somebody's notification list. Pictures, also those in `data`, are the names of stored images. */
export interface Notification {
  id: number;
  /** The recipient. */
  personId: number;
  typeName: NotificationTypeName;
  /** Markdown. */
  title: string;
  imageLeft?: string;
  imageRight?: string;
  data: NotificationData;
  createdAt: Date;
  /** Set when the list is opened; seen notifications don't count towards the badge. */
  isSeen?: boolean;
  /** Set when the entry itself is opened. */
  clickedAt?: Date;
}

declare module '../../core/db' {
  interface Db {
    /** Oldest first. */
    notifications: Notification[];
  }

  interface Person {
    /** Everything is on until the user has changed a setting. */
    notificationSettings?: NotificationSettingsData;
  }
}
