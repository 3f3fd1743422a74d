import { ok, Refusal } from '../../core/answers';
import type { Routes } from '../../core/backend';
import type { Person } from '../../core/db';
import { pictureName } from '../pictures/links';

import { addressOf, checkPassword, findPerson, isEmail } from './accounts';
import { codeExpired, forgetCode, proofOf } from './codes';
import { sessionOf } from './signInRoutes';
import { checkName } from './signUpRoutes';

interface Conversion {
  avatar?: string;
  fullname?: string;
}

/** Accounts of old kinds become such as the app makes today, and keep all that is theirs. */
export const convertRoutes: Routes = (app, backend) => {
  const { db } = backend;

  function convert(person: Person, { avatar }: Conversion, fullname: string, more?: Partial<Person>) {
    const avatarName = pictureName(avatar);
    Object.assign(person, { accountType: 'PHONE_DUSKLEAF', username: fullname, fullname, avatar: avatarName, ...more });
    return ok(sessionOf(backend, person));
  }

  const checkKind = ({ accountType }: Person, old: Person['accountType']) => {
    if (accountType !== old) {
      throw new Refusal(400, 'Tài khoản này không cần chuyển đổi');
    }
  };

  app.post<{ Body: Conversion }>('/private/profile/convertPhoneAccountToPellino', ({ me, body }) => {
    checkName(db, body.fullname, me);
    checkKind(me, 'PHONE');
    return convert(me, body, body.fullname);
  });

  app.post<{ Body: Conversion & { password?: string; phoneNumber?: string } }>(
    '/private/profile/convertSocialAccountToPellino',
    ({ me, body }) => {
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
      return convert(me, body, fullname, { password, phoneNumber: address });
    },
  );
};
