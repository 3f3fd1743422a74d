/*
 * Draws for each item a random group of people who like it, then drops its seller, so nobody likes
 * their own item.
 */
import type { Person } from '../../../core/db';
import type { Random } from '../../../core/random';
import type { Item, Like } from '../records';

export const likes = (items: Item[], people: Person[], random: Random): Like[] =>
  items.flatMap(({ id, sellerId }) =>
    random
      .some(people, random.between(0, 0.22))
      .filter(person => person.id !== sellerId)
      .map(person => ({ personId: person.id, itemId: id })),
  );
