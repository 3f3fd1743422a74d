/*
 * Signs users in through a social provider in two steps that share one in-memory map. A POST from
 * the consent page picks or creates a member and stores a random token with that member's
 * identity. The login endpoint then redeems the token once, and finds, upgrades or creates the
 * account that the session is for.
 */
import { resolve } from 'node:path';

import type { SocialLoginRequest } from '@/models/SocialLoginRequest';
import { loginSocialApi } from '@/services/signIn/signInApis';

import type { Backend, Routes } from '../../core/backend';
import { nextId, type Person } from '../../core/db';
import { sendFile } from '../../core/files';
import { ok, Refusal } from '../../core/responses';
import { route } from '../../core/route';
import { randomToken } from '../../core/sessions';
import { findPerson } from '../accounts/accounts';
import { guestOf, sessionOf } from '../accounts/signInRoutes';
import { pictureName, pictureUrl } from '../pictures/links';

import { chooseMember, type ConsentRequest, membersOf, newMember, type Service, services } from './members';

/** The identity that a provider's token was issued for. */
interface Identity {
  service: Service;
  userId: string;
  email?: string;
}

const CONSENT_FOLDER = resolve(__dirname, 'consent');

/** Stand-in consent pages for the social sign-in providers, and sign-in with the tokens they issue. */
export const socialRoutes: Routes = (app, backend) => {
  const { db } = backend;
  // Lives as long as this backend instance, so a restart forgets the tokens that haven't been
  // redeemed.
  const identityByToken = new Map<string, Identity>();

  app.get<{ Params: { '*': string } }>('/consent/files/*', ({ params }, reply) =>
    sendFile(reply, CONSENT_FOLDER, params['*']),
  );

  // The URL uses the property name, such as `facebook`, while login endpoints and `socialIds` use
  // the shorter `key`, such as `fb`.
  for (const [path, service] of Object.entries(services)) {
    app.get(`/consent/${path}`, (_request, reply) => sendFile(reply, CONSENT_FOLDER, 'consent.html'));

    app.get(`/consent/${path}/people`, () =>
      ok({
        service: service.name,
        people: membersOf(db, service).map(({ id, fullname, email, accountType, avatar }) => ({
          id,
          name: fullname,
          about: accountType === 'ZALO' ? 'Tài khoản Morvani kiểu cũ' : email,
          picture: pictureUrl(backend, avatar, 'sm'),
        })),
      }),
    );

    app.post<{ Body: ConsentRequest }>(`/consent/${path}`, ({ body, headers }) => {
      // Only the consent page's own origin may obtain a token.
      if (headers.origin !== `http://${headers.host}`) {
        throw new Refusal(403, 'Yêu cầu không hợp lệ');
      }
      const { personId } = body;
      // A missing or zero `personId` means a new person, whose name and address `newMember`
      // checks.
      const member = personId ? chooseMember(membersOf(db, service), personId, service) : newMember(body, service);
      const token = randomToken();
      identityByToken.set(token, { service, userId: member.id, email: member.email });
      return ok({ ...member, token, picture: pictureUrl(backend, member.avatar) });
    });
  }

  // No consent page issues tokens for `zalo`, so its login endpoint answers 400 to every token.
  for (const key of [...Object.values(services).map(service => service.key), 'zalo']) {
    route(app, loginSocialApi(key), ({ body, person: caller }) => {
      const identity = identityByToken.get(body.socialToken ?? '');
      if (!identity || identity.service.key !== key || identity.userId !== body.socialUserId) {
        throw new Refusal(400, 'Không xác minh được tài khoản. Vui lòng thử lại.');
      }
      // Deleted only after the checks pass: a mismatched attempt leaves the token usable, a
      // successful one spends it.
      identityByToken.delete(body.socialToken!);
      return ok(sessionOf(backend, findOrCreateAccount(backend, identity, body, guestOf(caller, caller?.id))));
    });
  }
};

/** Finds the Morvani account for a social identity, or creates it at the first sign-in. */
function findOrCreateAccount(
  { db }: Backend,
  { service: { key, accountType }, userId, email }: Identity,
  { socialFullname, socialAvatar }: Partial<SocialLoginRequest>,
  guest?: Person,
): Person {
  const existing = db.people.find(({ socialIds }) => socialIds?.[key] === userId);
  if (existing) {
    // The guest's items move to the account found. Without a guest the id is undefined, which
    // matches no item that has a seller.
    db.items.filter(({ sellerId }) => sellerId === guest?.id).forEach(item => (item.sellerId = existing.id));
    return existing;
  }
  const id = guest?.id ?? nextId(db.people);
  const username = `hangxom_${id}`;
  // An e-mail address may belong to only one account.
  const ownEmail = findPerson(db, { email }) ? undefined : email;
  // `deviceId` is listed although undefined, because `Object.assign` copies undefined values too
  // and so clears the guest's.
  const account = {
    accountType,
    username,
    fullname: socialFullname || username,
    email: ownEmail,
    verifiedEmail: ownEmail,
    avatar: pictureName(socialAvatar),
    socialIds: { [key]: userId },
    deviceId: undefined,
  };
  // Changed in place, so the guest keeps their id and the fields not listed in `account`, such as
  // districts.
  if (guest) {
    return Object.assign(guest, account);
  }
  const person = { id, joinedAt: new Date(), districts: [], ...account };
  db.people.push(person);
  return person;
}
