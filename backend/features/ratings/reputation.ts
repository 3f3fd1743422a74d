import type { Db } from '../../core/db';

import { badges } from './badges';

/** A user's average stars and number of ratings. */
export function ratingOf({ ratings }: Db, personId: number) {
  const stars = ratings.filter(({ ratedId }) => ratedId === personId).map(rating => rating.stars);
  const average = stars.reduce((sum, each) => sum + each, 0) / (stars.length || 1);
  return { rating: Math.round(average * 10) / 10, numberOfRating: stars.length };
}

/** A user's numbers of sales and purchases, derived from the ratings they received. */
export function tradesOf({ ratings }: Db, personId: number) {
  const received = ratings.filter(({ ratedId }) => ratedId === personId);
  const sellNumber = received.filter(({ raterBought }) => raterBought).length;
  return { sellNumber, buyNumber: received.length - sellNumber };
}

/** A user's badges from ratings, those given most often first. */
export function badgesOf({ ratings }: Db, personId: number) {
  const given = ratings.filter(({ ratedId }) => ratedId === personId).flatMap(({ badgeIds = [] }) => badgeIds);
  return badges
    .map(badge => ({ ...badge, count: given.filter(id => id === badge.id).length }))
    .filter(({ count }) => count)
    .sort((one, other) => other.count - one.count);
}

export const followersOf = ({ follows }: Db, personId: number) =>
  follows.filter(({ followedId }) => followedId === personId).map(({ followerId }) => followerId);
