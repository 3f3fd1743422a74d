export interface Notification {
  id: number;
  /** The recipient. */
  personId: number;
  typeName: 'NEW_FOLLOWER';
  data: { followerId: number };
  /** Set when the list is opened; seen notifications don't count towards the badge. */
  isSeen?: boolean;
}

declare module '../../core/db' {
  interface Db {
    notifications: Notification[];
  }
}
