import { type Page, test as base } from '@playwright/test';

import { PRODUCT_STATUS } from '@/models/ProductStatus';

import { nextId, statusOf } from '../backend/accounts';
import { type Backend, startBackend } from '../backend/backend';
import type { Item, Person } from '../backend/db';

export { expect } from '@playwright/test';

/** Each journey has a backend of its own; `page` is a phone that talks to it. */
export const test = base.extend<{ backend: Backend }>({
  backend: async ({}, use) => {
    const backend = await startBackend();
    await use(backend);
    await backend.close();
  },
  baseURL: ({ backend }, use) => use(backend.url),
});

/** What the feed shows first. */
export const newestItem = ({ db }: Backend): Item =>
  db.items.filter(({ statusId }) => statusId === PRODUCT_STATUS.DANG_BAN).sort((one, other) => +other.createdAt - +one.createdAt)[0]!;

/** Signs the phone in before the app starts, as a guest with a district. */
export async function signInPhone(page: Page, { db, signIn }: Backend): Promise<Person> {
  const [district] = db.districts;
  const id = nextId(db.people);
  const guest: Person = {
    id,
    accountType: 'GUEST',
    username: `khach_${id}`,
    fullname: `khach_${id}`,
    joinedAt: new Date(),
    districts: [
      { districtId: district!.id, aliasName: district!.shortName, radius: 5, isVerified: true, isCurrent: true },
    ],
  };
  db.people.push(guest);

  const records = {
    AuthPersistent: { session: { token: signIn(guest) }, loginType: 'guest' },
    MyProfile: {
      userProfile: { id, accountType: 'GUEST', fullname: guest.fullname },
      locales: statusOf(db, guest).locales,
      usingLocaleMode: 'SAVED_LOCALE',
    },
  };
  await page.addInitScript(stored => {
    // On the desk page each phone has a storage of its own.
    const phone = new URLSearchParams(location.search).get('phone');
    const prefix = phone ? `phone${phone}/` : '';
    for (const [name, fields] of Object.entries(stored)) {
      const texts = Object.entries({ ...fields, _persist: { version: 1, rehydrated: true } });
      const record = Object.fromEntries(texts.map(([field, value]) => [field, JSON.stringify(value)]));
      // A reload finds what the app has saved since.
      localStorage[`${prefix}persist:${name}`] ??= JSON.stringify(record);
    }
  }, records);
  return guest;
}
