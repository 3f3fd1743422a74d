/*
 * Registers accounts by phone number or e-mail address. The client requests a code, verifies it,
 * may test a name, and finally sends the password. Only that last call creates the account, so an
 * abandoned sign-up leaves no person behind. It repeats the contact and name checks because
 * another user may have taken either one since the earlier calls.
 */
import {
  checkValidUsernameApi,
  enterRegistrationPasswordApi,
  requestOtpForRegisterApi,
  verifyOtpForRegisterApi,
} from '@/services/signIn/accountApis';

import type { Routes } from '../../core/backend';
import { type Db, nextId, type Person } from '../../core/db';
import { ok, Refusal } from '../../core/responses';
import { route } from '../../core/route';
import { photoName } from '../pictures/drawing';
import { pictureName, pictureUrl } from '../pictures/links';
import { roomCount } from '../pictures/scene';

import { addressOf, checkPassword, type Contact, findPerson, isEmail } from './accounts';
import { codeExpired, deleteCode, sendCode, verificationTokenOf, verifyCode } from './codes';
import { guestOf, sessionOf } from './signInRoutes';

const ACCOUNT_EXISTS = 508;
const INVALID_EMAIL = 702;

export const signUpRoutes: Routes = (app, backend) => {
  const { db } = backend;

  route(app, requestOtpForRegisterApi, request => {
    const { person } = request;
    // Runs before sending, so no code goes out to a malformed or already registered contact.
    checkNewContact(db, request.body);
    sendCode(backend, request, request.body);
    // An account being converted keeps its avatar and name.
    if (person && person.accountType !== 'GUEST') {
      return ok({ defaultAvatar: pictureUrl(backend, person.avatar), defaultFullname: person.username });
    }
    // A guest keeps this id, so no two newcomers are offered the same name.
    const id = person?.id ?? nextId(db.people);
    // The remainder keeps the picture index between 0 and roomCount - 1 however large the id
    // grows.
    const defaultAvatar = pictureUrl(backend, photoName('face', id % roomCount, ['😊']));
    return ok({ defaultAvatar, defaultFullname: `hangxom_${id}` });
  });

  // The client learns only whether the code was right. The token stays stored with the code, where
  // the final call looks it up by contact.
  route(app, verifyOtpForRegisterApi, ({ body }) => ok({ result: !!verifyCode(db, body, body.otp) }));

  route(app, checkValidUsernameApi, ({ query, person }) => {
    checkName(db, query.fullname, person);
    return ok();
  });

  route(app, enterRegistrationPasswordApi, ({ body, person: caller }) => {
    const { avatar, fullname, password, permanentAddress, personalTaxCode, guestId } = body;
    checkNewContact(db, body);
    checkName(db, fullname, caller);
    checkPassword(password);
    if (!verificationTokenOf(db, body)) {
      throw codeExpired();
    }
    // Waits until all checks have passed, so a refused name or password does not cost the user a
    // new code.
    deleteCode(db, body);

    const address = addressOf(body);
    // The explicit undefined for the device id is copied like any other value, which detaches a
    // former guest from the device.
    const account = {
      ...(isEmail(address)
        ? { accountType: 'EMAIL' as const, email: address, verifiedEmail: address }
        : { accountType: 'PHONE_DUSKLEAF' as const, phoneNumber: address }),
      username: fullname,
      fullname,
      password,
      avatar: pictureName(avatar),
      permanentAddress,
      personalTaxCode,
      deviceId: undefined,
    };
    // A guest who registers keeps their items and districts.
    let person = guestOf(caller, guestId);
    // The new fields include neither an id nor a joining date, so the guest's own remain. Items
    // refer to the seller by id and need no moving, unlike at sign-in.
    if (person) {
      Object.assign(person, account);
    } else {
      person = { id: nextId(db.people), joinedAt: new Date(), districts: [], ...account };
      db.people.push(person);
    }
    return ok(sessionOf(backend, person));
  });
};

function checkNewContact(db: Db, contact: Contact): void {
  const address = addressOf(contact);
  if (!contact.phoneNumber && !/^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(address)) {
    throw new Refusal(400, 'Vui lòng nhập đúng email của bạn.', INVALID_EMAIL);
  }
  // Tests the result of `addressOf`: +84900000001 passes, while eight or ten digits after +84 are
  // refused.
  if (contact.phoneNumber && !/^\+84\d{9}$/.test(address)) {
    throw new Refusal(400, 'Số điện thoại không hợp lệ');
  }
  if (findPerson(db, contact)) {
    throw new Refusal(400, 'Tài khoản đã tồn tại', ACCOUNT_EXISTS);
  }
}

/**
 * A missing name becomes an empty string, which fails the pattern, so callers may rely on a string
 * afterwards. Only ASCII letters, digits, dots and underscores pass: 'thu.ha_1' does, 'Thu Hà'
 * does not.
 */
export function checkName({ people }: Db, name = '', caller?: Person): asserts name is string {
  if (!/^[\w.]{1,32}$/.test(name)) {
    throw new Refusal(400, 'Tên chỉ gồm: chữ, số, dấu . _');
  }
  // Ignores case and looks at both names, so 'Thu.Ha' is refused once 'thu.ha' is somebody's
  // username or full name.
  const isTaken = ({ username, fullname }: Person) =>
    [username, fullname].some(taken => taken.toLowerCase() === name.toLowerCase());
  // The caller is skipped by object identity, so it must be the stored record and not a copy. This
  // lets people keep their own name.
  if (people.some(person => person !== caller && isTaken(person))) {
    throw new Refusal(400, 'Tên đăng ký đã tồn tại');
  }
}
