/*
 * Checks the city map and the routes that save, verify and drop a user's districts. The tests
 * share one backend and one signed-in user, who starts without districts. Detection and the
 * refused requests save nothing, so the last test can build up the list from scratch, and its
 * steps depend on each other's results.
 */
import type { Locale } from '@/models/Locale';

import { type Backend, startBackend } from '../../core/backend';
import { callBackend } from '../../core/callBackend';

import { districtContaining, sketchOf } from './cityMap';
import { distanceBetween } from './places';

let backend: Backend;
let token: string;

beforeAll(async () => {
  backend = await startBackend();
  const [someone] = backend.db.people;
  // Signs in a copy, so emptying the list doesn't touch the districts of the person in
  // `db.people`.
  token = backend.signIn({ ...someone!, districts: [] });
});
afterAll(() => backend.close());

const call = (service: string, body: object) =>
  callBackend(backend, `POST /private/locale/${service}`, { token, body });
const around = (query: string) =>
  callBackend(backend, `GET /private/locale/getAroundLocales?limit=30&offset=0${query}`, { token });
const names = (locales: Locale[]) => locales.map(({ shortName }) => shortName);
const idOf = (name: string) => backend.db.districts.find(({ shortName }) => shortName === name)!.id;

const benThanh = { lat: 10.7725, lng: 106.698 };
const canThanh = { lat: 10.415, lng: 106.96 };

it('detects the district that contains a point', async () => {
  expect((await call('detectLocale', benThanh)).data).toMatchObject({ shortName: 'Quận 1', isOpened: true, radius: 3 });
  const closed = (await call('detectLocale', canThanh)).data;
  expect(closed).toMatchObject({ shortName: 'Cần Giờ', isOpened: false });
  // The app must not select a closed district, so its radius is left out rather than sent as 0.
  expect(closed.radius).toBeUndefined();
  expect((await call('detectLocale', {})).status).toBe(400);
});

// Some of these points are nearer to the centre of a neighbouring district, so they need the ward
// sites. Vĩnh Lộc is about 0.07 degrees from the centre of Bình Tân but 0.14 from that of Bình
// Chánh.
it.each([
  ['the post office', 10.7799, 106.6999, 'Quận 1'],
  ['the airport', 10.8167, 106.664, 'Tân Bình'],
  ['Thảo Điền, across the river from Bình Thạnh', 10.8035, 106.737, 'TP. Thủ Đức'],
  ['Landmark 81', 10.795, 106.7218, 'Bình Thạnh'],
  ['Vĩnh Lộc, far from the middle of its district', 10.82, 106.56, 'Bình Chánh'],
])('locates %s', async (_, lat, lng, name) => {
  expect((await call('detectLocale', { lat, lng })).data.shortName).toBe(name);
});

// Places far beyond the city must fall to a town or sea site, not to the nearest district.
it.each([
  ['the next town', 10.95, 106.82],
  ['the sea', 10.1, 107.2],
  ['Hà Nội', 21.0285, 105.8542],
  ['Berlin', 52.52, 13.405],
  ['Sydney', -33.87, 151.21],
  ['Lima', -12.05, -77.04],
])('has no district in %s', async (_, lat, lng) => {
  for (const service of ['detectLocale', 'useMyLocale', 'verifyLocale']) {
    // The body satisfies all three services, so the position is what gets refused.
    const { status, responseText } = await call(service, { lat, lng, radius: 10, localeId: 1 });
    expect([status, responseText]).toEqual([400, 'Morvani chưa hoạt động tại vị trí của bạn']);
  }
});

it('draws each district where it detects it, and none beyond the city', () => {
  const { districts } = backend.db;
  for (const { name, land } of sketchOf(districts).districts) {
    // One polygon for the district's centre, and at least one for a ward.
    expect(land.length).toBeGreaterThan(1);
    for (const polygon of land) {
      // A cell is a rectangle cut by straight borders and therefore convex, so the mean of its
      // corners lies inside it and must be detected as the same district.
      const mean = (axis: 'lat' | 'lng') => polygon.reduce((sum, corner) => sum + corner[axis], 0) / polygon.length;
      expect(districtContaining(districts, { lat: mean('lat'), lng: mean('lng') })?.shortName).toBe(name);
      // Fails if a district's cell runs on towards the edge of the map because no town or sea site
      // bounds it.
      expect(Math.max(...polygon.map(corner => distanceBetween(corner, benThanh)))).toBeLessThan(65);
    }
  }
});

it('matches loosely typed district names, and sorts by distance', async () => {
  // Covers case, missing accents, a partial name, a dropped prefix and the abbreviation "q."
  // before a number.
  const searches = { 'go VAP': 'Gò Vấp', đức: 'TP. Thủ Đức', 'Huyện Nhà Bè': 'Nhà Bè', 'q.7': 'Quận 7' };
  for (const [typed, name] of Object.entries(searches)) {
    expect(names((await around(`&keyword=${encodeURIComponent(typed)}`)).dataArray)).toEqual([name]);
  }
  const { dataArray, pageable } = await around(`&lat=${canThanh.lat}&lng=${canThanh.lng}`);
  expect(names(dataArray)[0]).toBe('Cần Giờ');
  // Without a keyword, all 22 districts match, which fits in one page of 30.
  expect(pageable.last).toBe(true);
});

it('keeps at most two districts, one of them in use, and verifies only where the phone is', async () => {
  const states = (locales: Locale[]) =>
    locales.map(({ shortName, isCurrent, isVerified }) => [shortName, isCurrent, isVerified]);
  const [first, third, seventh] = ['Quận 1', 'Quận 3', 'Quận 7'].map(idOf);

  const adopted = await call('useMyLocale', { ...benThanh, radius: 10 });
  expect(adopted.data.locale).toMatchObject({ id: first, isCurrent: true, isVerified: true, radius: 10 });
  // Cần Giờ is detected but closed, so the request fails before it replaces the saved list.
  expect((await call('useMyLocale', { ...canThanh, radius: 10 })).status).toBe(400);

  // Choosing a district by id proves nothing about the phone's position, so it becomes current but
  // stays unverified.
  const { data } = await call('useLocale', { localeId: third, radius: 5, aliasName: 'Cơ quan' });
  expect(states(data.locales)).toEqual([
    ['Quận 1', false, true],
    ['Quận 3', true, false],
  ]);
  expect((await call('useLocale', { localeId: seventh, radius: 5 })).status).toBe(400);
  // Dropping an id that isn't saved frees no place, so the limit of two still refuses the new
  // district.
  expect((await call('dropAndUseLocale', { newLocaleId: seventh, oldLocaleId: 99 })).status).toBe(400);

  const refused = await call('verifyLocale', { localeId: third, ...benThanh });
  expect([refused.status, refused.responseText]).toEqual([400, 'Bạn đang ở Quận 1, ngoài khu vực cần xác thực']);
  const there = backend.db.districts.find(({ id }) => id === third)!;
  // A district's centre is itself a site, so standing there detects that district.
  const verified = await call('verifyLocale', { localeId: third, lat: there.lat, lng: there.lng });
  expect(verified.data.locale).toMatchObject({ id: third, aliasName: 'Cơ quan', isVerified: true });

  const dropped = await call('dropLocale', { localeId: third });
  // Quận 1 becomes current again because the dropped district was the one in use.
  expect(states(dropped.data.locales)).toEqual([['Quận 1', true, true]]);
  expect((await call('dropLocale', { localeId: first })).status).toBe(400);

  const replaced = await call('dropAndUseLocale', {
    newLocaleId: seventh,
    oldLocaleId: first,
    radius: 5,
    aliasName: 'Nhà',
  });
  expect(states(replaced.data.locales)).toEqual([['Quận 7', true, false]]);
});
