/*
 * Tests the feed over its routes: the card types it contains, the effect of each quick filter, and
 * saving and clearing favourite categories. Every test starts a new backend, so favourites saved
 * in one don't reach another.
 */
import { COMMUNITY_CARD_TYPES, type FeedRecord } from '@/models/FeedBlock';

import { type Backend, startBackend } from '../../core/backend';
import { callBackend } from '../../core/callBackend';
import { categoryPath } from '../products/categoryPath';

let backend: Backend;
let token: string;

beforeEach(async () => {
  backend = await startBackend();
  token = backend.signIn(backend.db.people[0]!);
});
afterEach(() => backend.close());

const get = (path: string) => callBackend(backend, `GET ${path}`, { token });
const like = (category: unknown) =>
  callBackend(backend, 'POST /public/category/likeCategory', { token, body: { category } });
/**
 * The high limit lets the tests compare the feed on one page.
 */
const feed = async (query = ''): Promise<FeedRecord[]> => (await get(`/public/product?limit=200${query}`)).dataArray;

it('has every kind of community card in the feed', async () => {
  expect((await feed()).map(({ type }) => type)).toEqual(expect.arrayContaining([...COMMUNITY_CARD_TYPES]));
});

it('returns a different, non-empty feed for each quick filter', async () => {
  const all = await feed();
  // Skips the first filter, the voice chip, which has no predicate and would return the whole
  // feed.
  const [, ...filters] = (await get('/public/product/getQuickFilters')).dataArray;
  for (const { id } of filters) {
    const some = await feed(`&quickFilterId=${id}`);
    expect(some.length).toBeGreaterThan(5);
    expect(some).not.toEqual(all);
  }
});

it('saves favourite categories and filters the feed by them until they are cleared', async () => {
  const { db } = backend;
  const topOf = (id: number) => categoryPath(db.categories, db.items.find(item => item.id === id)!.categoryId)!.id;
  // Only advertisements and cards have a type, so this keeps the items and collects their distinct
  // top-level categories.
  const shown = async () => new Set((await feed()).flatMap(record => (record.type ? [] : topOf(record.id))));

  expect((await like([12, 4, 12, 777])).data).toEqual({ likeCateIds: [12, 4] });
  expect((await like('4')).status).toBe(400);
  expect((await get('/private/profile/getUserStatus')).data.likeCateIds).toEqual([12, 4]);
  expect(await shown()).toEqual(new Set([4, 12]));

  await like([]);
  // With favourites cleared, items from every top-level category must show up again.
  expect((await shown()).size).toBe(db.categories.length);
});
