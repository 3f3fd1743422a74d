/*
 * Shows a user to others, signed in or not, along with the written ratings they received. The
 * profile starts from profileOf, the owner's own view, and copies chosen fields from it, so the
 * phone number, email, address and tax code stay out of the reply; a field added to profileOf
 * stays private until it is named here. The viewer matters only for isFollowed.
 */
import { getDetailPublicProfileApi, getRatingListApi } from '@/services/profile/publicProfileApis';

import type { Routes } from '../../core/backend';
import { ok, page, Refusal } from '../../core/responses';
import { route } from '../../core/route';
import { verificationsOf } from '../locale/places';
import { pictureUrl } from '../pictures/links';
import { badgesOf, followersOf } from '../ratings/reputation';

import { presenceOf } from './presence';
import { profileOf } from './routes';

/** Users as others see them. */
export const publicProfileRoutes: Routes = (app, backend) => {
  const { db } = backend;

  // The filter makes a new array, so the rating list can sort it without reordering db.ratings.
  const writtenRatingsOf = (userId: number) =>
    db.ratings.filter(({ ratedId, message }) => ratedId === userId && message);

  // Ratings with a conversation are left out because their sale is already counted. Two sales, one
  // of them rated, plus three sample ratings from sellers give 2 + 3 = 5.
  const purchasesOf = (userId: number) =>
    db.sales.filter(({ buyerId }) => buyerId === userId).length +
    // The samples' past purchases left only a rating.
    db.ratings.filter(each => each.ratedId === userId && !each.raterBought && !each.conversationId).length;

  route(app, getDetailPublicProfileApi, ({ query, person: viewer }) => {
    // A missing or malformed id becomes NaN, which equals no id, and ends in the 404 below.
    const shown = db.people.find(({ id }) => id === Number(query.id));
    // A deleted account keeps its record, but not its user name.
    if (!shown?.username) {
      throw new Refusal(404, 'Tài khoản này không còn hoạt động');
    }
    const profile = profileOf(backend, shown);
    const { id, fullname, avatar, rating, numberOfRating, feedbackRate, numberOfSelling, numberOfSold } = profile;
    const followers = followersOf(db, id);
    // The API wants some figures as text and others as numbers, hence the String and Number
    // conversions.
    return ok({
      id,
      fullname,
      avatar,
      rating,
      numberOfRating,
      numberOfRatingMessage: writtenRatingsOf(id).length,
      numberOfFollowers: String(followers.length),
      isFollowed: !!viewer && followers.includes(viewer.id),
      feedbackRate: Number(feedbackRate),
      lastOnline: presenceOf(backend, shown),
      numberOfSelling: Number(numberOfSelling),
      numberOfSold: Number(numberOfSold),
      numberOfBuy: purchasesOf(id),
      badges: badgesOf(db, id).map(({ name, selectedPicture, count }) => ({
        name,
        count,
        imgSelected: pictureUrl(backend, selectedPicture, 'sm'),
      })),
      locales: shown.districts.map(saved => ({
        shortName: db.districts.find(district => district.id === saved.districtId)?.shortName,
        verifications: verificationsOf(saved),
      })),
      verifyId: profile.verifyId,
      verifyEmail: profile.verifyEmail,
      verifyFacebook: profile.verifyFacebook,
      verifyAvatar: profile.verifyAvatar,
    });
  });

  route(app, getRatingListApi, ({ query }) => {
    // Sorted before paging, so that the first page holds the newest of all ratings. An unknown
    // user gets an empty page, not a 404.
    const newestFirst = writtenRatingsOf(Number(query.userId)).sort(
      (one, other) => other.createdAt.getTime() - one.createdAt.getTime(),
    );
    return page(newestFirst, query, ({ raterId, raterBought, message, createdAt }) => {
      // Looked up at each request, so a rater who has since deleted their account appears under
      // the placeholder name and without an avatar.
      const rater = db.people.find(({ id }) => id === raterId);
      return {
        id: raterId,
        fullname: rater?.fullname,
        avatar: pictureUrl(backend, rater?.avatar),
        createdAt: createdAt.toISOString(),
        isBuyer: raterBought,
        message,
      };
    });
  });
};
