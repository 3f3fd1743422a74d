/*
 * Answers what signed-in people ask about themselves: their profile, their status and a token for
 * web pages. Each route takes the person from the request as `me`, never from a parameter, so
 * nobody can name another person here. The profile is put together anew from the database on each
 * request, so its counts can't go stale.
 */
import { isSold, PRODUCT_STATUS } from '@/models/ProductStatus';

import { signIn, statusOf } from '../accounts';
import { ok } from '../answers';
import type { Backend, Routes } from '../backend';
import type { Person } from '../db';
import { pictureLink } from '../links';
import { followersOf, ratingOf } from '../reputation';

export const profileRoutes: Routes = (app, backend) => {
  app.get('/private/profile', ({ me }) => ok(profileOf(backend, me)));

  app.get('/private/profile/getUserStatus', ({ me }) => ok(statusOf(backend.db, me)));

  // With it the app's own web pages know who opened them.
  app.get('/private/profile/getOutAppToken', ({ me }) => ok({ token: signIn(backend.db, me) }));
};

/** A person's own profile. */
function profileOf(backend: Backend, person: Person) {
  const { id, username, fullname, phoneNumber, email, accountType, permanentAddress, personalTaxCode } = person;
  const { items: allItems, follows, districts } = backend.db;
  // Both item counts below filter this list by status, so an item that is neither on sale nor sold
  // adds to neither of them.
  const items = allItems.filter(({ sellerId }) => sellerId === id);
  // The average goes out as it comes, but the number of ratings is turned into text, unlike the
  // other counts of the answer.
  const { rating, numberOfRating } = ratingOf(backend.db, id);
  return {
    id,
    username,
    fullname,
    accountType,
    phoneNumber,
    registerPhoneNumber: phoneNumber,
    publishPhoneNumber: false,
    email,
    avatar: pictureLink(backend, person.avatar),
    intro: person.intro,
    permanentAddress,
    personalTaxCode,
    areaText: districts.find(district => district.id === person.homeDistrictId)?.shortName,
    joinedDate: person.joinedAt,
    numberOfSelling: items.filter(({ statusId }) => statusId === PRODUCT_STATUS.DANG_BAN).length,
    numberOfSold: items.filter(({ statusId }) => isSold(statusId)).length,
    numberOfFollowers: followersOf(backend.db, id).length,
    numberOfFollowing: follows.filter(({ followerId }) => followerId === id).length,
    rating,
    numberOfRating: String(numberOfRating),
    feedbackRate: 100,
    verifyEmail: !!email,
    verifyPhoneNumber: !!phoneNumber,
    verifyAvatar: !!person.avatar,
    verifyFacebook: accountType === 'FACEBOOK',
    appRatingStatus: { android: false, ios: false },
    totalOfUnreadMessage: 0,
  };
}
