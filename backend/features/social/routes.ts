import { createHash } from 'node:crypto';
import { resolve } from 'node:path';

import type { SocialLoginRequest } from '@/models/SocialLoginRequest';
import { loginSocialApi } from '@/services/signIn/signInApis';

import { ok, Refusal } from '../../core/answers';
import type { Backend, Routes } from '../../core/backend';
import { nextId, type Person } from '../../core/db';
import { sendFile } from '../../core/files';
import { route } from '../../core/route';
import { secret } from '../../core/sessions';
import { addressOf, findPerson, isEmail } from '../accounts/accounts';
import { guestOf, sessionOf } from '../accounts/signInRoutes';
import { photoName } from '../pictures/drawing';
import { pictureLink, pictureName } from '../pictures/links';
import { roomCount } from '../pictures/scene';

const services = {
  apple: { name: 'Apple', key: 'apple', accountType: 'APPLE' },
  facebook: { name: 'Facebook', key: 'fb', accountType: 'FACEBOOK' },
  google: { name: 'Google', key: 'gg', accountType: 'GOOGLE' },
} as const;

type Service = (typeof services)[keyof typeof services];

/** What a token of a service stands for. */
interface Proof {
  service: Service;
  userId: string;
  email?: string;
}

interface Choice {
  personId?: number;
  name?: string;
  email?: string;
}

const FILES = resolve(__dirname, 'consent');
/** How many of the neighbours have an account at every service. */
const MEMBERS = 2;

/** The social services, as small pages of their own, and the sign-in with what they hand out. */
export const socialRoutes: Routes = (app, backend) => {
  const { db } = backend;
  const proofs = new Map<string, Proof>();

  const membersOf = ({ key }: Service) =>
    db.people.filter(
      ({ socialIds, accountType }, index) =>
        index < MEMBERS || socialIds?.[key] || (key === 'fb' && accountType === 'ZALO'),
    );

  app.get<{ Params: { '*': string } }>('/consent/files/*', ({ params }, reply) => sendFile(reply, FILES, params['*']));

  for (const [path, service] of Object.entries(services)) {
    app.get(`/consent/${path}`, (_request, reply) => sendFile(reply, FILES, 'consent.html'));

    app.get(`/consent/${path}/people`, () =>
      ok({
        service: service.name,
        people: membersOf(service).map(({ id, fullname, email, accountType, avatar }) => ({
          id,
          name: fullname,
          about: accountType === 'ZALO' ? 'Tài khoản Morvani kiểu cũ' : email,
          picture: pictureLink(backend, avatar, 'sm'),
        })),
      }),
    );

    app.post<{ Body: Choice }>(`/consent/${path}`, ({ body, headers }) => {
      // Only the page itself gets to know a token.
      if (headers.origin !== `http://${headers.host}`) {
        throw new Refusal(403, 'Yêu cầu không hợp lệ');
      }
      const { personId } = body;
      const member = personId ? chooseMember(membersOf(service), personId, service) : newMember(body, service);
      const token = secret();
      proofs.set(token, { service, userId: member.id, email: member.email });
      return ok({ ...member, token, picture: pictureLink(backend, member.avatar) });
    });
  }

  for (const key of [...Object.values(services).map(service => service.key), 'zalo']) {
    route(app, loginSocialApi(key), ({ body, person: caller }) => {
      const proof = proofs.get(body.socialToken ?? '');
      if (!proof || proof.service.key !== key || proof.userId !== body.socialUserId) {
        throw new Refusal(400, 'Không xác minh được tài khoản. Vui lòng thử lại.');
      }
      proofs.delete(body.socialToken!);
      return ok(sessionOf(backend, accountOf(backend, proof, body, guestOf(caller, caller?.id))));
    });
  }
};

/** What a service knows of a person. */
interface Member {
  id: string;
  name: string;
  email?: string;
  avatar?: string;
}

function chooseMember(members: Person[], personId: number, { key }: Service): Member {
  const person = members.find(({ id }) => id === personId);
  if (!person) {
    throw new Refusal(400, 'Tài khoản không tồn tại');
  }
  const id = person.socialIds?.[key] ?? secret();
  person.socialIds = { ...person.socialIds, [key]: id };
  return { id, name: person.fullname, email: person.email, avatar: person.avatar };
}

function newMember({ name = '', email = '' }: Choice, { key }: Service): Member {
  if (!name.trim() || !isEmail(email)) {
    throw new Refusal(400, 'Vui lòng nhập họ tên và email');
  }
  // Whoever enters the same address again is the same person.
  const id = createHash('sha256')
    .update(`${key} ${addressOf({ email })}`)
    .digest('hex')
    .slice(0, 20);
  const avatar = photoName('face', parseInt(id.slice(0, 4), 16) % roomCount, ['😊']);
  return { id, name: name.trim(), email: addressOf({ email }), avatar };
}

/** Whose account it is at Morvani; at the first sign-in one comes into being. */
function accountOf(
  { db }: Backend,
  { service: { key, accountType }, userId, email }: Proof,
  { socialFullname, socialAvatar }: Partial<SocialLoginRequest>,
  guest?: Person,
): Person {
  const known = db.people.find(({ socialIds }) => socialIds?.[key] === userId);
  if (known) {
    db.items.filter(({ sellerId }) => sellerId === guest?.id).forEach(item => (item.sellerId = known.id));
    return known;
  }
  const id = guest?.id ?? nextId(db.people);
  const username = `hangxom_${id}`;
  const account = {
    accountType,
    username,
    fullname: socialFullname || username,
    // One address signs in to one account.
    email: findPerson(db, { email }) ? undefined : email,
    avatar: pictureName(socialAvatar),
    socialIds: { [key]: userId },
    deviceId: undefined,
  };
  if (guest) {
    return Object.assign(guest, account);
  }
  const person = { id, joinedAt: new Date(), districts: [], ...account };
  db.people.push(person);
  return person;
}
