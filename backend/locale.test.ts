/*
 * Drives the district calls of a real backend through its HTTP routes. All tests share one backend
 * and one signed-in person, who starts without districts. The first two look up districts by
 * point, by typed text and by nearness. The last one is a single story in which each call builds
 * on the districts that the call before it left, so its steps can't be reordered or split.
 */
import type { Locale } from '@/models/Locale';

import { type Backend, startBackend } from './backend';
import { callBackend } from './callBackend';

let backend: Backend;
let token: string;

beforeAll(async () => {
  backend = await startBackend();
  const [someone] = backend.db.people;
  // The empty list makes the story of the last test start from no district, whatever the sample
  // person holds.
  token = backend.signIn({ ...someone!, districts: [] });
});
afterAll(() => backend.close());

const call = (service: string, body: object) => callBackend(backend, `POST /private/locale/${service}`, { token, body });
/**
 * The query is appended as it stands, so callers begin it with & and encode their own text.
 */
const around = (query: string) => callBackend(backend, `GET /private/locale/getAroundLocales?limit=30&offset=0${query}`, { token });
const names = (locales: Locale[]) => locales.map(({ shortName }) => shortName);
const idOf = (name: string) => backend.db.districts.find(({ shortName }) => shortName === name)!.id;

const benThanh = { lat: 10.7725, lng: 106.698 };
const canThanh = { lat: 10.415, lng: 106.96 };
const berlin = { lat: 52.52, lng: 13.405 };

it('knows the district that holds a point, anywhere in the world', async () => {
  expect((await call('detectLocale', benThanh)).data).toMatchObject({ shortName: 'Quận 1', isOpened: true, radius: 3 });
  const closed = (await call('detectLocale', canThanh)).data;
  expect(closed).toMatchObject({ shortName: 'Cần Giờ', isOpened: false });
  expect(closed.radius).toBeUndefined();
  expect((await call('detectLocale', berlin)).data.id).toEqual(expect.any(Number));
  expect((await call('detectLocale', {})).status).toBe(400);
});

it('finds districts as people type them, and the nearest first', async () => {
  // Matches although the marks are missing and the capitals are odd.
  expect(names((await around('&keyword=go%20VAP')).dataArray)).toEqual(['Gò Vấp']);
  expect(names((await around('&keyword=%C4%91%E1%BB%A9c')).dataArray)).toEqual(['TP. Thủ Đức']);
  const { dataArray, pageable } = await around(`&lat=${canThanh.lat}&lng=${canThanh.lng}`);
  expect(names(dataArray)[0]).toBe('Cần Giờ');
  // Holds only while all the districts fit in the one page of 30.
  expect(pageable.last).toBe(true);
});

it('keeps at most two districts, one of them in use, and verifies only where the phone is', async () => {
  const states = (locales: Locale[]) =>
    locales.map(({ shortName, isCurrent, isVerified }) => [shortName, isCurrent, isVerified]);
  const [first, third, seventh] = ['Quận 1', 'Quận 3', 'Quận 7'].map(idOf);

  const adopted = await call('useMyLocale', { ...benThanh, radius: 10 });
  expect(adopted.data.locale).toMatchObject({ id: first, isCurrent: true, isVerified: true, radius: 10 });
  // Cần Giờ, which the first test finds not opened, can't be adopted even by somebody who is
  // there.
  expect((await call('useMyLocale', { ...canThanh, radius: 10 })).status).toBe(400);

  const { data } = await call('useLocale', { localeId: third, radius: 5, aliasName: 'Cơ quan' });
  // The new district takes over as the current one. Quận 1 keeps its verification, while Quận 3
  // has none because no point came with the call.
  expect(states(data.locales)).toEqual([['Quận 1', false, true], ['Quận 3', true, false]]);
  // Two districts are held by now, so a third is refused.
  expect((await call('useLocale', { localeId: seventh, radius: 5 })).status).toBe(400);

  const refused = await call('verifyLocale', { localeId: third, ...benThanh });
  expect([refused.status, refused.responseText]).toEqual([400, 'Bạn đang ở Quận 1, ngoài khu vực cần xác thực']);
  // A district's own coordinates serve as a point that lies inside it.
  const there = backend.db.districts.find(({ id }) => id === third)!;
  const verified = await call('verifyLocale', { localeId: third, lat: there.lat, lng: there.lng });
  expect(verified.data.locale).toMatchObject({ id: third, aliasName: 'Cơ quan', isVerified: true });

  const dropped = await call('dropLocale', { localeId: third });
  // Dropping the district in use hands that role to the one that remains.
  expect(states(dropped.data.locales)).toEqual([['Quận 1', true, true]]);
  // The last district can't be dropped, only swapped as below.
  expect((await call('dropLocale', { localeId: first })).status).toBe(400);

  const replaced = await call('dropAndUseLocale', { newLocaleId: seventh, oldLocaleId: first, radius: 5, aliasName: 'Nhà' });
  // Verification belongs to the district and doesn't pass to its replacement.
  expect(states(replaced.data.locales)).toEqual([['Quận 7', true, false]]);
});
