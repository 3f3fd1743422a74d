/*
 * Lets signed-in users change their own record (profile texts, avatar, phone number visibility,
 * password) or delete their account. The handlers that check the request throw a Refusal before
 * they change anything, then write straight to `me`, the Person object that the db holds. Deletion
 * touches more than that object: it first cancels orders that await payment through moveOrder,
 * then hands over to deletePerson, which empties the record in place and ends the user's sessions,
 * sales and follows.
 */
import { PRODUCT_STATUS } from '@/models/ProductStatus';
import {
  putPublishPhoneNumberApi,
  submitDeleteAccountApi,
  updateAvatarApi,
  updateUserProfileApi,
} from '@/services/profile/profileApis';
import { changePasswordApi } from '@/services/signIn/signInApis';

import type { Routes } from '../../core/backend';
import type { Db, Person } from '../../core/db';
import { ok, Refusal } from '../../core/responses';
import { route } from '../../core/route';
import { findPerson, signInNumberOf } from '../accounts/accounts';
import { awaitsPayment, moveOrder } from '../orders/orders';
import { pictureName } from '../pictures/links';

const MAX_NAME_LENGTH = 32;
const MAX_TEXT_LENGTH = 255;
const MIN_PASSWORD_LENGTH = 6;
/**
 * Deletion compares the password only for accounts of these types.
 */
const TYPES_WITH_PASSWORD: Person['accountType'][] = ['PHONE', 'PHONE_DUSKLEAF', 'EMAIL'];

const isText = (value: unknown, maxLength = MAX_TEXT_LENGTH): value is string =>
  typeof value === 'string' && value.length <= maxLength;

/** What users change of their own account. */
export const accountRoutes: Routes = (app, backend) => {
  const { db } = backend;

  route(app, updateUserProfileApi, ({ me, body }) => {
    const { fullname, dob, phoneNumber } = body;
    if (!fullname || !isText(fullname, MAX_NAME_LENGTH)) {
      throw new Refusal(400, 'Tên hiển thị không hợp lệ');
    }
    // An empty date skips this check and is stored as '', which clears the birthday; a missing one
    // leaves it as it was.
    if (dob && !/^\d{4}-\d\d-\d\d$/.test(dob)) {
      throw new Refusal(400, 'Ngày sinh không hợp lệ');
    }
    if (phoneNumber) {
      const owner = findPerson(db, { phoneNumber });
      // Clients may send the whole profile back, so finding the user's own number isn't a
      // conflict.
      if (owner && owner !== me) {
        throw new Refusal(400, 'Số điện thoại đã được sử dụng');
      }
    }
    // All other fields are read-only.
    const texts = { fullname, dob, permanentAddress: body.permanentAddress, personalTaxCode: body.personalTaxCode };
    // Fields that are absent, null or longer than 255 characters drop out here and keep their
    // stored value: a request with only `fullname: 'Hà'` leaves the birthday and address alone.
    Object.assign(me, Object.fromEntries(Object.entries(texts).filter(([, value]) => isText(value))));
    // Undefined leaves the number alone, while null or '' removes it. The sign-in number is saved
    // before phoneNumber changes, so the account can still sign in with it afterwards.
    if (phoneNumber !== undefined) {
      me.registerPhoneNumber = signInNumberOf(me) ?? '';
      me.phoneNumber = phoneNumber || undefined;
    }
    return ok();
  });

  route(app, updateAvatarApi, ({ me, body }) => {
    const avatar = pictureName(body.avatarUrl);
    if (!avatar) {
      throw new Refusal(400, 'Thiếu ảnh đại diện');
    }
    me.avatar = avatar;
    return ok();
  });

  route(app, putPublishPhoneNumberApi, ({ me, body }) => {
    me.publishPhoneNumber = !!body.publishPhoneNumber;
    return ok();
  });

  route(app, changePasswordApi, ({ me, body: { oldPassword, newPassword, confirmPassword } }) => {
    // The first test matters for accounts without a password: if oldPassword is missing too, both
    // are undefined and the comparison alone would let the request through.
    if (!me.password || me.password !== oldPassword) {
      throw new Refusal(400, 'Mật khẩu hiện tại không đúng');
    }
    if (!isText(newPassword) || newPassword.length < MIN_PASSWORD_LENGTH || newPassword !== confirmPassword) {
      throw new Refusal(400, 'Mật khẩu mới không hợp lệ');
    }
    me.password = newPassword;
    return ok();
  });

  route(app, submitDeleteAccountApi, ({ me, body: { password, reason } }) => {
    if (!reason?.reason) {
      throw new Refusal(400, 'Xin cho chúng tôi biết lý do của bạn');
    }
    if (TYPES_WITH_PASSWORD.includes(me.accountType) && me.password !== password) {
      throw new Refusal(400, 'Mật khẩu không đúng');
    }
    // Nobody should pay a seller who has left, or wait for such a buyer.
    db.orders
      .filter(order => [order.buyerId, order.sellerId].includes(me.id) && awaitsPayment(order))
      .forEach(order => moveOrder(backend, order, 'PURCHASE', { status: 'DONE', result: 'CANCEL' }));
    // Comes last, so that the orders move while the buyer or seller still has a name and the other
    // details.
    deletePerson(db, me);
    return ok();
  });
};

/** Keeps the record, because conversations and orders of other people refer to it, but nothing that identifies the user. */
function deletePerson(db: Db, person: Person): void {
  // These three are read before the loop wipes every field, then put back. The object is emptied
  // rather than replaced because the tokens are matched by identity. The empty user name marks the
  // account as deleted for the public profile.
  const { id, joinedAt, accountType } = person;
  Object.keys(person).forEach(field => Reflect.deleteProperty(person, field));
  Object.assign(person, { id, joinedAt, accountType, username: '', fullname: 'Tài khoản đã xoá', districts: [] });

  db.tokens.forEach((owner, token) => owner === person && db.tokens.delete(token));
  db.items
    .filter(({ sellerId, statusId }) => sellerId === id && statusId === PRODUCT_STATUS.DANG_BAN)
    .forEach(item => (item.statusId = PRODUCT_STATUS.NGUNG_BAN));
  db.follows = db.follows.filter(({ followerId, followedId }) => followerId !== id && followedId !== id);
}
