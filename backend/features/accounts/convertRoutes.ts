/*
 * Turns the caller's legacy account into a PHONE_DUSKLEAF one and answers with a new session. Both
 * routes run their checks first and change the record last, so a refused request leaves the
 * account untouched. The handlers are synchronous, so no other request can slip in between a check
 * and the change.
 */
import { convertMorvaniPhoneToDuskleafApi, convertSocialToDuskleafApi } from '@/services/signIn/accountApis';

import type { Routes } from '../../core/backend';
import type { Person } from '../../core/db';
import { ok, Refusal } from '../../core/responses';
import { route } from '../../core/route';
import { pictureName } from '../pictures/links';

import { addressOf, checkPassword, findPerson, isEmail } from './accounts';
import { codeExpired, deleteCode, verificationTokenOf } from './codes';
import { sessionOf } from './signInRoutes';
import { checkName } from './signUpRoutes';

/** Converts legacy account types to the current one, keeping their data. */
export const convertRoutes: Routes = (app, backend) => {
  const { db } = backend;

  function convert(person: Person, { avatar }: { avatar?: string }, fullname: string, extraFields?: Partial<Person>) {
    const avatarName = pictureName(avatar);
    // Changes the stored record itself, so its id and the fields not listed here survive. The
    // extra fields are spread last and win over the common ones.
    Object.assign(person, {
      accountType: 'PHONE_DUSKLEAF',
      username: fullname,
      fullname,
      avatar: avatarName,
      ...extraFields,
    });
    return sessionOf(backend, person);
  }

  const checkAccountType = ({ accountType }: Person, legacyType: Person['accountType']) => {
    if (accountType !== legacyType) {
      throw new Refusal(400, 'Tài khoản này không cần chuyển đổi');
    }
  };

  route(app, convertMorvaniPhoneToDuskleafApi, ({ me, body }) => {
    checkName(db, body.fullname, me);
    // Conversion sets a type that neither route accepts, so converting the same account twice ends
    // in this refusal.
    checkAccountType(me, 'PHONE');
    return ok(convert(me, body, body.fullname));
  });

  route(app, convertSocialToDuskleafApi, ({ me, body }) => {
    const { fullname, password, phoneNumber } = body;
    checkName(db, fullname, me);
    checkAccountType(me, 'ZALO');
    checkPassword(password);
    const address = addressOf({ phoneNumber });
    if (isEmail(address) || !verificationTokenOf(db, { phoneNumber })) {
      throw codeExpired();
    }
    // Somebody else may have registered the number since the code was sent.
    if (findPerson(db, { phoneNumber })) {
      throw new Refusal(400, 'Số điện thoại đã được sử dụng');
    }
    // Uses up the verification, so it cannot serve another request.
    deleteCode(db, { phoneNumber });
    return ok(convert(me, body, fullname, { password, phoneNumber: address }));
  });
};
