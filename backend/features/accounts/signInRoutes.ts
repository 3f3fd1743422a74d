/*
 * Signs people in as guests or by password, resets forgotten passwords and ends sessions. A reset
 * takes three calls in order: one sends a code, one exchanges the code for a token, and one sends
 * that token with the new password. The session and guest helpers at the end also serve the routes
 * that create or convert accounts.
 */
import {
  checkExistPhoneAccountApi,
  forgotPasswordCreateNewPasswordApi,
  getGuestAccountApi,
  requestOtpForgotPasswordApi,
  requestOTPToChangePasswordApi,
  tolvoSignInApi,
  verifyOtpForForgotPasswordApi,
} from '@/services/signIn/accountApis';
import { loginApi, loginByPhoneNumerApi, signOutApi } from '@/services/signIn/signInApis';

import type { Backend, Routes } from '../../core/backend';
import { nextId, type Person } from '../../core/db';
import { ok, Refusal } from '../../core/responses';
import { route } from '../../core/route';
import { signIn } from '../../core/sessions';
import { pictureUrl } from '../pictures/links';

import { checkPassword, type Contact, findPerson, statusOf } from './accounts';
import { codeExpired, deleteCode, sendCode, verificationTokenOf, verifyCode } from './codes';

/**
 * Sent with the refusal for an unknown account; the wrong-password refusal has the same 400 status
 * but carries no such code.
 */
const NO_ACCOUNT = 405;

export const signInRoutes: Routes = (app, backend) => {
  const { db } = backend;

  const requirePerson = (contact: Contact): Person => {
    const person = findPerson(db, contact);
    if (!person) {
      throw new Refusal(400, 'Tài khoản không tồn tại', NO_ACCOUNT);
    }
    return person;
  };

  route(app, getGuestAccountApi, ({ body: { deviceId } }) => {
    if (!deviceId) {
      throw new Refusal(400, 'Thiếu mã thiết bị');
    }
    // The same device gets its earlier guest back, along with that guest's items. Registering
    // clears the device id, so the device then starts over with a new guest.
    let guest = db.people.find(person => person.deviceId === deviceId);
    if (!guest) {
      const id = nextId(db.people);
      const username = `khach_${id}`;
      guest = { id, accountType: 'GUEST', username, fullname: username, joinedAt: new Date(), districts: [], deviceId };
      db.people.push(guest);
    }
    return ok({ token: signIn(db, guest) });
  });

  route(app, checkExistPhoneAccountApi, ({ body }) => ok({ result: !!findPerson(db, body) }));

  for (const api of [loginByPhoneNumerApi, loginApi, tolvoSignInApi]) {
    route(app, api, request => {
      const person = requirePerson(request.body);
      // The first test matters for accounts without a password: undefined would otherwise equal a
      // password missing from the request.
      if (!person.password || person.password !== request.body.password) {
        throw new Refusal(400, 'Mật khẩu không đúng');
      }
      const guest = guestOf(request.person, request.body.guestId);
      if (guest) {
        // Hands the guest's items to the account, as they would otherwise stay with a guest the
        // user has left. The guest record itself remains.
        db.items.filter(({ sellerId }) => sellerId === guest.id).forEach(item => (item.sellerId = person.id));
      }
      return ok({
        ...sessionOf(backend, person),
        isPellinoAccount: person.accountType !== 'PHONE',
        defaultAvatar: pictureUrl(backend, person.avatar),
        defaultFullname: person.username,
      });
    });
  }

  for (const api of [requestOtpForgotPasswordApi, requestOTPToChangePasswordApi]) {
    route(app, api, request => {
      requirePerson(request.body);
      sendCode(backend, request, request.body);
      return ok();
    });
  }

  route(app, verifyOtpForForgotPasswordApi, ({ body }) =>
    ok({ tokenResetPassword: verifyCode(db, body, body.otpNumber) }),
  );

  route(app, forgotPasswordCreateNewPasswordApi, ({ body }) => {
    const person = requirePerson(body);
    // Without the first test, a request lacking a token would match a contact that has no verified
    // code, both being undefined.
    if (!body.tokenResetPassword || body.tokenResetPassword !== verificationTokenOf(db, body)) {
      throw codeExpired();
    }
    // Comes before the code is deleted, so after a refused password the user can try another with
    // the same token.
    checkPassword(body.password);
    person.password = body.password;
    deleteCode(db, body);
    return ok(sessionOf(backend, person));
  });

  route(app, signOutApi, ({ headers }) => {
    // Ends just the session that sent the request; the person's other tokens stay valid.
    db.tokens.delete(headers.authorization!);
    return ok();
  });
};

/** Creates a session and returns the sign-in response data. */
export const sessionOf = ({ db }: Backend, person: Person) => ({
  token: signIn(db, person),
  status: statusOf(db, person),
});

/** The guest whose data the account takes over; it must be the caller. */
export const guestOf = (caller?: Person, guestId?: number) =>
  caller?.accountType === 'GUEST' && caller.id === Number(guestId) ? caller : undefined;
