/*
 * Serves the signed-in user's profile and status, and records what they verify or where they rated
 * the app. The handlers store only a number or a flag on `me`; profileOf turns these into the
 * fields that clients read. It works out counts, ratings and verifications from the db at each
 * call, so there are no stored totals to keep in step. The public profile builds on it too, so a
 * change there reaches both views.
 */
import { isSold, PRODUCT_STATUS } from '@/models/ProductStatus';
import type { UserProfile } from '@/models/UserProfile';
import {
  getTokenOutAppApi,
  getUserProfileApi,
  getUserStatusApi,
  postRateAppOnStoreApi,
  verifyFacebookApi,
  verifyPhoneNumberApi,
} from '@/services/profile/profileApis';

import type { Backend, Routes } from '../../core/backend';
import type { Person } from '../../core/db';
import { ok, Refusal } from '../../core/responses';
import { route } from '../../core/route';
import { signIn } from '../../core/sessions';
import { addressOf, findPerson, signInNumberOf, statusOf } from '../accounts/accounts';
import { responseRateOf } from '../chat/conversations';
import { unreadNumbersOf } from '../chat/inbox';
import { pictureUrl } from '../pictures/links';
import { followersOf, ratingOf } from '../ratings/reputation';
import { verificationsOf } from '../verification/verifications';

export const profileRoutes: Routes = (app, backend) => {
  route(app, getUserProfileApi, ({ me }) => ok(profileOf(backend, me)));

  route(app, verifyPhoneNumberApi, ({ me, body }) => {
    if (!body.phoneNumber) {
      throw new Refusal(400, 'Thiếu số điện thoại');
    }
    const owner = findPerson(backend.db, body);
    // Users may verify the number they already have; only someone else's is refused.
    if (owner && owner !== me) {
      throw new Refusal(400, 'Số điện thoại đã được sử dụng');
    }
    me.phoneNumber = addressOf(body);
    return ok();
  });

  route(app, verifyFacebookApi, ({ me, body }) => {
    if (!body.token) {
      throw new Refusal(400, 'Thiếu mã đăng nhập Facebook');
    }
    // Needed for accounts of other types: profileOf counts those of type FACEBOOK as verified
    // without this flag.
    me.verifiedFacebook = true;
    return ok();
  });

  route(app, postRateAppOnStoreApi, ({ me, body: { store } }) => {
    // The value becomes a property name in ratedIn, so nothing but these two may pass.
    if (store !== 'APP_STORE' && store !== 'GOOGLE_PLAY') {
      throw new Refusal(400, 'Kho ứng dụng không hợp lệ');
    }
    // Keeps the other store's flag: rating on GOOGLE_PLAY after APP_STORE leaves both true. On the
    // first rating ratedIn is undefined, which spreads to nothing.
    me.ratedIn = { ...me.ratedIn, [store]: true };
    return ok();
  });

  route(app, getUserStatusApi, ({ me }) => ok(statusOf(backend.db, me)));

  // The app passes this token to its web pages to identify the user.
  route(app, getTokenOutAppApi, ({ me }) => ok({ token: signIn(backend.db, me) }));
};

/** The profile as its owner sees it. */
export function profileOf(backend: Backend, person: Person): UserProfile {
  const { id, username, fullname, phoneNumber, email, accountType, permanentAddress, personalTaxCode } = person;
  const { items: allItems, follows, districts } = backend.db;
  // Narrowed to this seller once, then counted twice below: by the on-sale status and by isSold.
  const items = allItems.filter(({ sellerId }) => sellerId === id);
  // The average is rounded to one decimal: stars 5, 4 and 4 give 13 / 3 = 4.33, shown as 4.3.
  // Without ratings it is 0.
  const { rating, numberOfRating } = ratingOf(backend.db, id);
  // The order of the verify fields matters: verificationsOf is spread first, so the three written
  // after it win over fields of the same name. A phone number counts as verified simply by being
  // there, so removing it also removes the verification. registerPhoneNumber may differ from
  // phoneNumber once the user has changed the latter.
  return {
    id,
    username,
    fullname,
    accountType,
    phoneNumber,
    registerPhoneNumber: signInNumberOf(person),
    publishPhoneNumber: !!person.publishPhoneNumber,
    email,
    avatar: pictureUrl(backend, person.avatar),
    intro: person.intro,
    dob: person.dob,
    permanentAddress,
    personalTaxCode,
    areaText: districts.find(district => district.id === person.homeDistrictId)?.shortName,
    joinedDate: person.joinedAt.toISOString(),
    numberOfSelling: items.filter(({ statusId }) => statusId === PRODUCT_STATUS.DANG_BAN).length,
    numberOfSold: items.filter(({ statusId }) => isSold(statusId)).length,
    numberOfFollowers: followersOf(backend.db, id).length,
    numberOfFollowing: follows.filter(({ followerId }) => followerId === id).length,
    rating,
    numberOfRating: String(numberOfRating),
    feedbackRate: responseRateOf(backend.db, id),
    ...verificationsOf(backend.db, person),
    verifyPhoneNumber: !!phoneNumber,
    verifyAvatar: !!person.avatar,
    verifyFacebook: accountType === 'FACEBOOK' || !!person.verifiedFacebook,
    appRatingStatus: { android: !!person.ratedIn?.GOOGLE_PLAY, ios: !!person.ratedIn?.APP_STORE },
    totalOfUnreadMessage: unreadNumbersOf(backend.db, id).total,
  };
}
