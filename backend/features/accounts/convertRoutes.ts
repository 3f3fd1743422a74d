import { convertMorvaniPhoneToDuskleafApi, convertSocialToDuskleafApi } from '@/services/signIn/accountApis';

import { ok, Refusal } from '../../core/answers';
import type { Routes } from '../../core/backend';
import type { Person } from '../../core/db';
import { route } from '../../core/route';
import { pictureName } from '../pictures/links';

import { addressOf, checkPassword, findPerson, isEmail } from './accounts';
import { codeExpired, forgetCode, proofOf } from './codes';
import { sessionOf } from './signInRoutes';
import { checkName } from './signUpRoutes';

/** Accounts of old kinds become such as the app makes today, and keep all that is theirs. */
export const convertRoutes: Routes = (app, backend) => {
  const { db } = backend;

  function convert(person: Person, { avatar }: { avatar?: string }, fullname: string, more?: Partial<Person>) {
    const avatarName = pictureName(avatar);
    Object.assign(person, { accountType: 'PHONE_DUSKLEAF', username: fullname, fullname, avatar: avatarName, ...more });
    return sessionOf(backend, person);
  }

  const checkKind = ({ accountType }: Person, old: Person['accountType']) => {
    if (accountType !== old) {
      throw new Refusal(400, 'Tài khoản này không cần chuyển đổi');
    }
  };

  route(app, convertMorvaniPhoneToDuskleafApi, ({ me, body }) => {
    checkName(db, body.fullname, me);
    checkKind(me, 'PHONE');
    return ok(convert(me, body, body.fullname));
  });

  route(app, convertSocialToDuskleafApi, ({ me, body }) => {
    const { fullname, password, phoneNumber } = body;
    checkName(db, fullname, me);
    checkKind(me, 'ZALO');
    checkPassword(password);
    const address = addressOf({ phoneNumber });
    if (isEmail(address) || !proofOf(db, { phoneNumber })) {
      throw codeExpired();
    }
    if (findPerson(db, { phoneNumber })) {
      throw new Refusal(400, 'Số điện thoại đã được sử dụng');
    }
    forgetCode(db, { phoneNumber });
    return ok(convert(me, body, fullname, { password, phoneNumber: address }));
  });
};
