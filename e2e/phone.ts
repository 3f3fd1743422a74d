import { expect, type Locator, type Page, test as base } from '@playwright/test';

import { PRODUCT_STATUS } from '@/models/ProductStatus';

import { type Backend, startBackend } from '../backend/core/backend';
import { nextId, type Person } from '../backend/core/db';
import { statusOf } from '../backend/features/accounts/accounts';

export { expect };

const SECOND_TAP_MS = 500;

/** The app takes a press soon after another in the same place for a second tap, so journeys look before they press. */
function spaceClicks(locators: Pick<Locator, 'click' | 'dblclick'>): void {
  const lastClicks = new WeakMap<Page, number>();
  for (const method of ['click', 'dblclick'] as const) {
    const click = locators[method];
    locators[method] = async function (this: Locator, options) {
      const page = this.page();
      const sinceLast = performance.now() - (lastClicks.get(page) ?? -SECOND_TAP_MS);
      await new Promise(resolve => setTimeout(resolve, SECOND_TAP_MS - sinceLast - (options?.delay ?? 0)));
      await click.call(this, options);
      lastClicks.set(page, performance.now());
    };
  }
}

/** Each journey has a backend of its own; `page` is a phone that talks to it. */
export const test = base.extend<{ backend: Backend }>({
  backend: async ({}, use) => {
    const backend = await startBackend();
    await use(backend);
    await backend.close();
  },
  baseURL: ({ backend }, use) => use(backend.url),
  browser: [
    async ({ browser }, use) => {
      const page = await browser.newPage();
      spaceClicks(Object.getPrototypeOf(page.locator('body')));
      await page.close();
      await use(browser);
    },
    { scope: 'worker' },
  ],
});

export const button = (page: Pick<Page, 'getByRole'>, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true });

/** Presses until `shown` is visible, because a button ignores a second press within 500 ms. */
export const pressUntil = (pressed: Locator, shown: Locator) =>
  expect(async () => {
    if (!(await shown.isVisible())) {
      await pressed.click({ timeout: 2000 });
    }
    await expect(shown).toBeVisible({ timeout: 2000 });
  }).toPass();

/** Launches the app through a link. `phone` gives it a network and a storage of its own. */
export const launchAddress = (link: string, phone?: number) =>
  `/phone/?link=${encodeURIComponent(link)}${phone === undefined ? '' : `&phone=${phone}`}`;

/** The requests that the backend has received at one path, oldest first. */
export const callsTo = ({ requests }: Backend, path: string) => requests.filter(call => call.path === path);

/** Simulates sending the app to the background and back. */
export const leaveAndReturn = (page: Page) =>
  page.evaluate(() => {
    for (const state of ['hidden', 'visible']) {
      Object.defineProperty(document, 'visibilityState', { configurable: true, value: state });
      document.dispatchEvent(new Event('visibilitychange'));
    }
  });

/** Adds copies of sample items, named "#1 ...", "#2 ...", at the top of the first district's feed. */
export function addItems({ db }: Backend, count: number): void {
  const { id: districtId, lat, lng } = db.districts[0]!;
  const samples = db.items.filter(item => item.statusId === PRODUCT_STATUS.DANG_BAN && item.sellingType !== 'BIDDING');
  const [firstId, now] = [nextId(db.items), Date.now()];
  for (let index = 0; index < count; index++) {
    const sample = samples[index % samples.length]!;
    const name = `#${index + 1} ${sample.name}`;
    db.items.push({ ...sample, id: firstId + index, name, districtId, lat, lng, createdAt: new Date(now - index) });
  }
}

interface SignInOptions {
  /** Defaults to a new guest with a verified district. */
  person?: Person;
  /** Hasn't seen the home tab's first-use state or its tour. */
  isNewcomer?: boolean;
}

function addGuest({ db }: Backend): Person {
  const [district] = db.districts;
  const id = nextId(db.people);
  const guest: Person = {
    id,
    accountType: 'GUEST',
    username: `khach_${id}`,
    fullname: `khach_${id}`,
    joinedAt: new Date(),
    deviceId: `phone-${id}`,
    districts: [
      { districtId: district!.id, aliasName: district!.shortName, radius: 5, isVerified: true, isCurrent: true },
    ],
  };
  db.people.push(guest);
  return guest;
}

interface Stored {
  slices: Record<string, object>;
  installationId: string;
}

/** A Playwright page, or the bench's phone. */
interface Scriptable {
  addInitScript(script: (stored: Stored) => void, stored: Stored): Promise<unknown>;
}

/** Seeds the persisted state so that the app starts signed in, in the user's saved district. */
export async function signInPhone(page: Scriptable, backend: Backend, options: SignInOptions = {}): Promise<Person> {
  const { person = addGuest(backend), isNewcomer } = options;
  const { id, accountType, fullname, email, phoneNumber, deviceId = '' } = person;
  const slices = {
    AuthPersistent: {
      session: { token: backend.signIn(person) },
      loginType: accountType === 'GUEST' ? 'guest' : 'username/password',
    },
    MyProfile: {
      userProfile: { id, accountType, fullname, email, phoneNumber },
      locales: statusOf(backend.db, person).locales,
      usingLocaleMode: 'SAVED_LOCALE',
    },
    ...(!isNewcomer && {
      TooltipManagement: { guidePost: true, biddingHelpAllTip: true },
      ToursGuide: { homepage: 'FINISHED' },
    }),
  };
  await page.addInitScript(
    stored => {
      // On the desk page each phone has its own storage prefix.
      const phone = new URLSearchParams(location.search).get('phone');
      const prefix = phone ? `phone${phone}/` : '';
      if (stored.installationId) {
        localStorage[`${prefix}installationId`] ??= stored.installationId;
      }
      for (const [name, fields] of Object.entries(stored.slices)) {
        const entries = Object.entries({ ...fields, _persist: { version: 1, rehydrated: true } });
        const record = Object.fromEntries(entries.map(([field, value]) => [field, JSON.stringify(value)]));
        // Doesn't overwrite what the app has persisted when the page reloads.
        localStorage[`${prefix}persist:${name}`] ??= JSON.stringify(record);
      }
    },
    { slices, installationId: deviceId },
  );
  return person;
}

/** Edits a persisted record before the first launch only, so a reload keeps what the app has saved. */
export function storeFields(page: Page, record: string, fields: object) {
  const texts = Object.fromEntries(Object.entries(fields).map(([name, value]) => [name, JSON.stringify(value)]));
  return page.addInitScript(
    ([key, changes]) => {
      if (!sessionStorage[key]) {
        sessionStorage[key] = 'stored';
        localStorage[key] = JSON.stringify({ ...JSON.parse(localStorage[key] ?? '{}'), ...changes });
      }
    },
    [`persist:${record}`, texts] as const,
  );
}

export const field = (page: Pick<Page, 'getByRole'>, name: string) => page.getByRole('textbox', { name });

/** Skips the copies on covered screens. */
export const text = (page: Pick<Page, 'getByText'>, content: string | RegExp) =>
  page.getByText(content, { exact: true }).filter({ visible: true });
