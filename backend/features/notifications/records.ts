export interface Notification {
  id: number;
  /** Who gets it. */
  personId: number;
  typeName: 'NEW_FOLLOWER';
  data: { followerId: number };
  /** The list was opened since, which takes it off the bell. */
  isSeen?: boolean;
}

declare module '../../core/db' {
  interface Db {
    notifications: Notification[];
  }
}
