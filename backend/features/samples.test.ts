/*
 * Checks the sample data that all features together put into a new database. The database is built
 * once for a fixed moment, and the tests read it without changing it. Most expectations collect
 * the offending entries and compare them with an empty list, so a failure names what is wrong.
 * Together they make sure that the samples show the app's various states and don't contradict each
 * other.
 */
import { PRODUCT_STATUS } from '@/models/ProductStatus';

import { createDb } from '../core/db';

import { features } from '.';
import { banners } from './pictures/banners';
import { parsePhotoName } from './pictures/drawing';
import type { Category } from './products/records';

/**
 * A fixed moment keeps the results independent of the day on which the tests run.
 */
const now = new Date('2024-05-01T08:00:00Z');
const sample = createDb(features, now);
const { items, people, categories, auctions, advertisements, threads, threadComments, groups } = sample;

/**
 * Goes down until a category has no subCates. An empty list would count as a branch without
 * leaves, not as a leaf.
 */
const leaves = (all: Category[]): Category[] => all.flatMap(each => (each.subCates ? leaves(each.subCates) : each));
/**
 * Despite its name it returns the leaves too, each category being followed by its descendants.
 */
const branches = (all: Category[]): Category[] => all.flatMap(each => [each, ...branches(each.subCates ?? [])]);

it('has items on sale in every leaf category and in no other', () => {
  const onSale = items.filter(({ statusId }) => statusId === PRODUCT_STATUS.DANG_BAN);
  const used = new Set(onSale.map(({ categoryId }) => categoryId));
  // Both sides use the default sort, which compares ids as text; that is fine here, as the order
  // just has to be the same.
  expect([...used].sort()).toEqual(
    leaves(categories)
      .map(({ id }) => id)
      .sort(),
  );
});

it('shows every status and selling type to the first account, as the owner and as a visitor', () => {
  for (const isOwn of [true, false]) {
    // The first round keeps the first account's own items, the second those of everybody else.
    const seen = items.filter(({ sellerId }) => (sellerId === people[0]!.id) === isOwn);
    expect(new Set(seen.map(({ statusId }) => statusId))).toEqual(new Set(Object.values(PRODUCT_STATUS)));
    expect(new Set(seen.map(({ sellingType }) => sellingType)).size).toBe(3);
  }
});

it('uses only images that can be drawn', () => {
  const names = [
    ...items.flatMap(({ pictures }) => pictures.map(({ imageName }) => imageName)),
    ...people.map(({ avatar }) => avatar!),
    ...branches(categories).map(({ image }) => image),
    ...threads.flatMap(({ imageNames }) => imageNames),
    ...threadComments.flatMap(({ imageName }) => imageName ?? []),
    ...groups.map(({ cover }) => cover!),
    ...advertisements.map(({ picture }) => picture),
  ];
  // A name is fine if it parses as a photo name or belongs to a banner.
  expect(names.filter(name => !parsePhotoName(name) && !banners.has(name))).toEqual([]);
});

it('has unique names and descriptions, local sellers, past dates and every status', () => {
  const names = [...items, ...people].map(each => ('name' in each ? each.name : each.username));
  for (const texts of [names, items.map(({ description }) => description)]) {
    // indexOf gives the first occurrence, so repeats remain: of a, b, a the last one is reported.
    expect(texts.filter((text, index) => texts.indexOf(text) !== index)).toEqual([]);
  }
  const homes = new Map(people.map(({ id, homeDistrictId }) => [id, homeDistrictId]));
  // Lists items that are offered outside their seller's home district or dated now or later.
  expect(items.filter(item => homes.get(item.sellerId) !== item.districtId || item.createdAt >= now)).toEqual([]);
  expect(new Set(items.map(({ statusId }) => statusId)).size).toBe(Object.keys(PRODUCT_STATUS).length);
});

it('has auctions in every phase, with rising bids from users who joined', () => {
  // Compares the order as well: auctions follow the order of their items.
  expect(auctions.map(({ itemId }) => itemId)).toEqual(
    items.filter(({ sellingType }) => sellingType === 'BIDDING').map(({ id }) => id),
  );
  for (const { bids, startPrice, joinedBy, startAt, endAt } of auctions) {
    const prices = [startPrice, ...bids.map(({ price }) => price)];
    // Holds for strictly rising prices alone. With 100, 120, 120 the set drops the repeat, and the
    // lengths differ; a first bid equal to the start price fails likewise.
    expect(prices).toEqual([...new Set(prices)].sort((one, other) => one - other));
    expect(bids.filter(({ personId }) => !joinedBy.includes(personId))).toEqual([]);
    // For a running auction now is the upper limit, for a finished one its end.
    expect(bids.filter(({ createdAt }) => createdAt <= startAt || createdAt >= now || createdAt >= endAt)).toEqual([]);
  }
  // Within the next 30 minutes, so that a person trying the app can watch an auction start and
  // another one end.
  const isSoon = (date: Date) => date > now && +date - +now < 30 * 60_000;
  expect(auctions.some(({ startAt }) => isSoon(startAt))).toBe(true);
  expect(auctions.some(({ endAt }) => isSoon(endAt))).toBe(true);
  expect(auctions.some(({ endAt }) => endAt < now)).toBe(true);
});

it('is the same at every start', () => {
  // Fails if a sample depends on chance or on the real clock instead of the given time.
  expect(createDb(features, now)).toEqual(sample);
});
