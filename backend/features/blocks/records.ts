/**
 * One direction only: a mutual block takes two entries.
 */
export interface Block {
  blockerId: number;
  blockedId: number;
}

declare module '../../core/db' {
  interface Db {
    blocks: Block[];
  }
}
