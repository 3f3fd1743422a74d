export interface Conversation {
  id: number;
  memberIds: number[];
  /** Who hasn't read its last message. */
  unreadBy?: number[];
}

declare module '../../core/db' {
  interface Db {
    conversations: Conversation[];
  }
}
