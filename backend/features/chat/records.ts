export interface Conversation {
  id: number;
  memberIds: number[];
  /** The members who haven't read the last message. */
  unreadBy?: number[];
}

declare module '../../core/db' {
  interface Db {
    conversations: Conversation[];
  }
}
