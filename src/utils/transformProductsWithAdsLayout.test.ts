/*
 * Checks how feed records become rows, on single pages and across page boundaries. Small builders
 * make items, ads and cards, and most cases reduce a row to one string, so that order, pairing,
 * layout and unpaired state are compared together. The last test replays a list's paging over
 * generated feeds, where the last row and the count of entries laid out so far feed the next call.
 */
import type { AdRecord, CommunityCardRecord, FeedBlock, FeedRecord } from '@/models/FeedBlock';

import { transformProductsWithAdsLayout } from './transformProductsWithAdsLayout';

const item = (id: number): FeedRecord => ({ id });
const ad = (id: number, layoutFormat?: AdRecord['layoutFormat']): FeedRecord => ({ type: 'ADS', id, layoutFormat });
const card = (id: number, type: CommunityCardRecord['type'] = 'THREAD_NEW'): FeedRecord => ({ type, data: { id } });

/** Formats a row as "id: entries layout type", plus "waits" if it is unpaired. */
const describeRow = ({ id, items, breakLayout, lostItems }: FeedBlock) => {
  const entries = items.map(entry => entry.data.id).join('+');
  return [`${id}: ${entries}`, breakLayout?.layout, breakLayout?.type, lostItems && 'waits'].filter(Boolean).join(' ');
};

const layOut = (records: FeedRecord[] | undefined, lastBlock?: FeedBlock, offset = '0') =>
  transformProductsWithAdsLayout(records, lastBlock, offset).map(describeRow);

test('lays out two consecutive pages', () => {
  const first = transformProductsWithAdsLayout(
    [item(1), ad(90, '1:2'), item(2), card(70), item(3), item(4), item(5)],
    undefined,
    '0',
  );
  // Ad 90 and card 70 take full rows. Item 1 is still waiting when ad 90 arrives, so the ad's row
  // comes first. Item 5 has no partner left.
  expect(first.map(describeRow)).toEqual([
    '90_0: 90 2_HORIZONTAL ADS',
    '1_0: 1+2',
    '70_0: 70 2_HORIZONTAL SHORTCUT',
    '3_0: 3+4',
    '5_0: 5 waits',
  ]);

  const lastBlock = first.at(-1)!;
  // Item 5 is carried over and pairs with item 6. The new row would start with the carried row's
  // own id, 5_0, so it gets the suffix `_new`.
  expect(layOut([item(6), ad(91, '1:1'), item(7)], lastBlock, '7')).toEqual(['5_0_new: 5+6', '91_7: 91+7 1_ANY ADS']);
  expect(layOut(undefined, lastBlock, '7')).toEqual(['5_0_new: 5 waits']);
  // Without `lostItems` the last row counts as complete, so item 5 isn't laid out again.
  expect(layOut([item(6)], { ...lastBlock, lostItems: undefined }, '7')).toEqual(['6_7: 6 waits']);
});

// Each case has a title, the records of a first page and the expected rows. In the last one, card
// 1 takes the key 1_0, so item 1 at index 1 becomes 1_0_1.
test.each<[string, FeedRecord[], string[]]>([
  ['no records', [], []],
  [
    'a card moves ahead of an unpaired item',
    [item(1), card(70), item(2)],
    ['70_0: 70 2_HORIZONTAL SHORTCUT', '1_0: 1+2'],
  ],
  [
    'a card moves ahead of an unpaired small ad',
    [ad(93, '1:1'), card(71), item(8)],
    ['71_0: 71 2_HORIZONTAL SHORTCUT', '93_0: 93+8 1_ANY ADS'],
  ],
  [
    'wide ads move ahead in their order',
    [item(1), ad(95, '1:2'), ad(96, '1:2'), item(2)],
    ['95_0: 95 2_HORIZONTAL ADS', '96_0: 96 2_HORIZONTAL ADS', '1_0: 1+2'],
  ],
  ['a small ad stays unpaired at the end', [item(1), item(2), ad(94, '1:1')], ['1_0: 1+2', '94_0: 94 1_ANY ADS waits']],
  ['the first of two ads sets the layout', [ad(92), ad(94, '1:1')], ['92_0: 92+94']],
  ['an ad without a format pairs with an item', [item(1), ad(92), item(2)], ['1_0: 1+92', '2_0: 2 waits']],
  ['a trailing ad without a format is deferred to the next page', [item(1), item(2), ad(92)], ['1_0: 1+2']],
  [
    'that ad is kept if a card moved ahead of it, or the card would repeat',
    [ad(92), card(70)],
    ['70_0: 70 2_HORIZONTAL SHORTCUT', '92_0: 92 waits'],
  ],
  ['an unknown type is treated as an item', [{ type: 'NEW_KIND', id: 1 } as never, item(2)], ['1_0: 1+2']],
  [
    'a card of an unknown type takes no place beside an item',
    [item(1), card(70, 'NEW_KIND' as never), item(2)],
    ['70_0: 70 2_HORIZONTAL SHORTCUT', '1_0: 1+2'],
  ],
  [
    'an item and a card with the same id get distinct keys',
    [card(1), item(1), item(2)],
    ['1_0: 1 2_HORIZONTAL SHORTCUT', '1_0_1: 1+2'],
  ],
])('%s', (_, records, rows) => {
  expect(layOut(records)).toEqual(rows);
});

test("maps an item to its card's fields", () => {
  const [row] = transformProductsWithAdsLayout(
    [
      { id: 1, price: 90000, distance: 0.4, imageName: 'sofa.jpg', customInfo: ['Size M', ''] },
      { id: 2, price: 90000, sellingType: 'PUBLIC_OFFER', customInfo: [] },
    ],
    undefined,
    '0',
  );

  // `toEqual` ignores undefined properties, so fields without a value needn't be listed here.
  expect(row!.items).toEqual([
    {
      extractId: '1_0',
      data: {
        id: 1,
        price: 90000,
        priceDisplay: '90K',
        distanceDisplay: '1km',
        thumbImage: 'http://backend.test/pictures/md/sofa.jpg',
        attributes: ['Size M'],
      },
    },
    { extractId: '2_0', data: { id: 2, price: 90000, priceDisplay: 'Trả giá', sellingType: 'PUBLIC_OFFER' } },
  ]);
});

/** Loads a whole feed page after page, as the lists do it. */
function loadAll(feed: FeedRecord[], limit: () => number) {
  let rows: FeedBlock[] = [];
  let offset = 0;
  while (offset < feed.length) {
    const page = transformProductsWithAdsLayout(feed.slice(offset, offset + limit()), rows.at(-1), String(offset));
    rows = [...(rows.at(-1)?.lostItems ? rows.slice(0, -1) : rows), ...page];
    // Counts entries laid out, not records requested. If a page of three ends in a deferred ad,
    // the offset grows by two and the next slice starts with that ad.
    offset = rows.flatMap(row => row.items).length;
  }
  return rows;
}

test('for any feed and page size, every entry appears once and only the last row can be half empty', () => {
  let seed = 1;
  const random = (below: number) => {
    // The fixed seed gives the same feeds and page sizes on every run, so a failure can be
    // repeated.
    seed = (seed * 48271) % 2147483647;
    return seed % below;
  };
  const kinds = [item, item, item, item, ad, card, (id: number) => ad(id, '1:1'), (id: number) => ad(id, '1:2')];

  for (let round = 0; round < 300; round++) {
    const feed = Array.from({ length: 1 + random(60) }, (_, id) => kinds[random(kinds.length)]!(id));
    // A feed ending in an ad without a format could defer it forever, and `loadAll` would never
    // finish. A page size of at least 2 likewise ensures progress.
    feed.push(item(feed.length));
    const rows = loadAll(feed, () => 2 + random(9));

    const ids = rows.flatMap(row => row.items.map(entry => entry.data.id));
    // Ids equal feed positions, so the sorted ids match the feed's keys only if nothing is lost or
    // repeated.
    expect(ids.sort((a, b) => a - b)).toEqual([...feed.keys()]);
    expect(new Set(rows.map(row => row.id)).size).toBe(rows.length);
    expect(rows.slice(0, -1).filter(row => row.lostItems)).toEqual([]);
  }
});
