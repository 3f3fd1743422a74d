import type { Db } from '../../core/db';

export const hasBlocked = (db: Db, blockerId?: number, blockedId?: number) =>
  db.blocks.some(block => block.blockerId === blockerId && block.blockedId === blockedId);

/** True if either of the two has blocked the other. */
export const isBlockedBetween = (db: Db, oneId?: number, otherId?: number) =>
  hasBlocked(db, oneId, otherId) || hasBlocked(db, otherId, oneId);
