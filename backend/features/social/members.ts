import { createHash } from 'node:crypto';

import type { Db, Person } from '../../core/db';
import { Refusal } from '../../core/responses';
import { randomToken } from '../../core/sessions';
import { addressOf, isEmail } from '../accounts/accounts';
import { photoName } from '../pictures/drawing';
import { roomCount } from '../pictures/scene';

/** The social sign-in providers, by the path of their consent page. */
export const services = {
  apple: { name: 'Apple', key: 'apple', accountType: 'APPLE' },
  facebook: { name: 'Facebook', key: 'fb', accountType: 'FACEBOOK' },
  google: { name: 'Google', key: 'gg', accountType: 'GOOGLE' },
} as const;

export type Service = (typeof services)[keyof typeof services];

/** What the consent page sends: a person from its list, or the name and address of a new one. */
export interface ConsentRequest {
  personId?: number;
  name?: string;
  email?: string;
}

/** How many sample users have an account with every provider. */
const SAMPLE_MEMBER_COUNT = 2;

/** The users who have an account with the provider. */
export const membersOf = ({ people }: Db, { key }: Service) =>
  people.filter(
    ({ socialIds, accountType }, index) =>
      index < SAMPLE_MEMBER_COUNT || socialIds?.[key] || (key === 'fb' && accountType === 'ZALO'),
  );

/** A user's profile at a provider. */
interface Member {
  id: string;
  name: string;
  email?: string;
  avatar?: string;
}

export function chooseMember(members: Person[], personId: number, { key }: Service): Member {
  const person = members.find(({ id }) => id === personId);
  if (!person) {
    throw new Refusal(400, 'Tài khoản không tồn tại');
  }
  const id = person.socialIds?.[key] ?? randomToken();
  person.socialIds = { ...person.socialIds, [key]: id };
  return { id, name: person.fullname, email: person.email, avatar: person.avatar };
}

export function newMember({ name = '', email = '' }: ConsentRequest, { key }: Service): Member {
  if (!name.trim() || !isEmail(email)) {
    throw new Refusal(400, 'Vui lòng nhập họ tên và email');
  }
  // The same e-mail address always gets the same id.
  const id = createHash('sha256')
    .update(`${key} ${addressOf({ email })}`)
    .digest('hex')
    .slice(0, 20);
  const avatar = photoName('face', parseInt(id.slice(0, 4), 16) % roomCount, ['😊']);
  return { id, name: name.trim(), email: addressOf({ email }), avatar };
}
