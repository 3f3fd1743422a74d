/*
 * Tests searching, suggestions and keyword history through the backend's requests. Each test gets
 * a new backend and the first sample person's token, which the helpers use unless told otherwise.
 * Where the exact matches matter, keepOnly first replaces the items with a few known ones; the
 * other tests work on the samples.
 */
import type { FeedRecord } from '@/models/FeedBlock';

import { type Backend, startBackend } from '../../core/backend';
import { callBackend } from '../../core/callBackend';
import { findItems } from '../products/findItems';

let backend: Backend;
let token: string;

beforeEach(async () => {
  backend = await startBackend();
  token = backend.signIn(backend.db.people[0]!);
});
afterEach(() => backend.close());

const get = (path: string, as = token) => callBackend(backend, `GET /public/product/${path}`, { token: as });
const search = (body: object) => callBackend(backend, 'POST /public/product/search', { body, token });
/**
 * Advertisements among the records have a type and are left out.
 */
const namesOf = ({ dataArray }: { dataArray: FeedRecord[] }) =>
  dataArray.flatMap(record => (record.type ? [] : record.productName));

function keepOnly(...texts: [name: string, description?: string][]) {
  const [sample] = findItems(backend.db, { catId: 4 });
  // The copies differ in nothing but id, name and description, so the text alone decides which of
  // them a search finds.
  backend.db.items = texts.map(([name, description = ''], index) => ({
    ...sample!,
    id: 900 - index,
    name,
    description,
  }));
}

it('matches words with and without their marks, beginnings of words, and hashtags', async () => {
  keepOnly(['Bàn gỗ'], ['Bán đèn'], ['Khay bằng gỗ', 'Còn mới #DọnNhà'], ['Bình hoà']);
  // A keyword without marks finds all marked forms, while one with marks is exact. The decomposed
  // spelling and the two ways of placing the mark in "hoà" must not matter. Symbols alone find
  // nothing, but blanks count as no keyword and find everything.
  const cases = {
    ban: ['Bàn gỗ', 'Bán đèn'],
    BÀN: ['Bàn gỗ'],
    ['gỗ bàn'.normalize('NFD')]: ['Bàn gỗ'],
    den: ['Bán đèn'],
    hòa: ['Bình hoà'],
    bin: ['Bình hoà'],
    '#donnha': ['Khay bằng gỗ'],
    '&#%': [],
    '   ': ['Bàn gỗ', 'Bán đèn', 'Khay bằng gỗ', 'Bình hoà'],
  };
  // The keyword is part of both sides, so a failure shows which case broke.
  for (const [keyword, names] of Object.entries(cases)) {
    expect([keyword, namesOf(await search({ search: keyword }))]).toEqual([keyword, names]);
  }
});

it("keeps to an advertisement's category until the user types a keyword", async () => {
  const { id: adId } = backend.db.advertisements.find(({ categoryIds }) => categoryIds[0] === 4)!;
  const books = findItems(backend.db, { catId: 4 }).map(({ name }) => name);
  // The limit of 200 is meant to fit the whole category on one page.
  expect(namesOf(await search({ adId, limit: 200 }))).toEqual(books);
  expect(namesOf(await search({ adId, search: 'sofa' }))).not.toEqual([]);
});

it('suggests searches that find as many items as they promise', async () => {
  // Suggestions count items around the person's current district, so the searches below have to
  // send the same place and radius.
  const current = backend.db.people[0]!.districts.find(({ isCurrent }) => isCurrent)!;
  const { lat, lng } = backend.db.districts.find(({ id }) => id === current.districtId)!;
  // Typed without marks and with the second word unfinished; the correction supplies both.
  const { dataArray } = await get('getSearchSuggestion?keyword=dien%20th');
  expect(dataArray[0]).toMatchObject({ suggestion: 'điện thoại', correction: 'điện thoại', categoryId: 1 });
  for (const { suggestion, categoryId: catId, toPrice, number } of dataArray) {
    const found = await search({ search: suggestion, catId, toPrice, lat, lng, toKm: current.radius, limit: 200 });
    expect(number).toBeGreaterThan(0);
    expect(namesOf(found)).toHaveLength(number);
  }
  // This is "&#%" encoded, which contains no word to complete.
  expect((await get('getSearchSuggestion?keyword=%26%23%25')).dataArray).toEqual([]);
});

it("lists a user's keywords newest first, and shows them to nobody else", async () => {
  // Covers extra blanks, capitals, an empty search and a repeat, which moves to the front instead
  // of appearing twice.
  for (const keyword of [' Ghế  mây', 'tủ', '  ', 'ghế mây']) {
    await search({ search: keyword, offset: 0 });
  }
  // The last keyword comes from the samples, where the first person has searched for just that
  // one.
  expect((await get('getKeywordHistory')).data.lastKeywords).toEqual(['ghế mây', 'tủ', 'điện thoại']);

  const { data } = await get('getKeywordHistory', backend.signIn(backend.db.people[1]!));
  expect(data.hotKeywords[0]).toBe('điện thoại');
  // One person has searched for it, and a popular keyword needs two.
  expect([...data.hotKeywords, ...data.lastKeywords]).not.toContain('ghế mây');
});
