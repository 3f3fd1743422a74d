import type { Db } from '../../core/db';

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

export const followersOf = ({ follows }: Db, personId: number) =>
  follows.filter(({ followedId }) => followedId === personId).map(({ followerId }) => followerId);
