/*
 * Makes sample follows by giving each person a random pick of the people, minus themselves.
 */
import type { Person } from '../../core/db';
import type { Random } from '../../core/random';

import type { Follow } from './records';

export const follows = (people: Person[], random: Random): Follow[] =>
  people.flatMap(({ id }) =>
    random
      .some(people, 0.12)
      .filter(followed => followed.id !== id)
      .map(followed => ({ followerId: id, followedId: followed.id })),
  );
