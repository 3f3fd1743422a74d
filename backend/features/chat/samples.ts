import type { Person } from '../../core/db';
import type { Item, Like } from '../products/records';

import type { Conversation } from './records';

/** Each seller has conversations with up to three users who liked their items. */
export const conversations = (people: Person[], items: Item[], likes: Like[]): Conversation[] =>
  people.flatMap(({ id: sellerId }) => {
    const own = new Set(items.filter(item => item.sellerId === sellerId).map(({ id }) => id));
    const buyers = new Set(likes.filter(({ itemId }) => own.has(itemId)).map(({ personId }) => personId));
    return [...buyers].slice(0, 3).map(buyerId => ({
      id: sellerId * 1000 + buyerId,
      memberIds: [sellerId, buyerId],
      unreadBy: [sellerId],
    }));
  });
