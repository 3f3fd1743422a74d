/*
 * Renders the list from hand-made records and checks what each row shows and which screen a press
 * opens. Most rows pass through transformProductsWithAdsLayout first, so the tests cover the
 * grouping into rows together with the drawing. Presses go through the real openFeedEntry, so the
 * screens recorded are those a user would reach.
 */
import { screen } from '@testing-library/react-native';

import { openFeedEntry } from '@/flows/product/openFeedEntry';
import type { FeedBlock, FeedRecord } from '@/models/FeedBlock';
import { openedScreens, press, renderScreen } from '@/testing';
import { transformProductsWithAdsLayout } from '@/utils/transformProductsWithAdsLayout';

import { FeedBlockList } from './FeedBlockList';

/**
 * Has no type, which is what marks a record as an ordinary item rather than an ad.
 */
const item = (id: number): FeedRecord => ({ id, productName: `Xe ${id}`, distance: 1, areaText: `Quận ${id}` });
const ad = (id: number, fields: object): FeedRecord => ({ type: 'ADS', id, advertisingName: `Hội ${id}`, ...fields });
const rowsOf = (...records: FeedRecord[]) => transformProductsWithAdsLayout(records, undefined, '0');

const paging = { keyOf: ({ id }: FeedBlock) => id, refresh: jest.fn(), loadMore: jest.fn(), retry: jest.fn() };
const show = (list: FeedBlock[]) =>
  renderScreen(<FeedBlockList feeds={{ ...paging, list }} isVerifiedLocale onFeedPress={openFeedEntry} />);

// The locale is verified throughout, so items 1 and 2 show 1km; item 3 shows its area only because
// it shares a row with the ad.
test('items show their distance, or their area when next to an ad', async () => {
  await show(rowsOf(item(1), item(2), ad(9, { layoutFormat: '1:1' }), item(3)));
  expect(screen.getAllByText(/km|Quận/).map(({ props }) => props.children.trim())).toEqual(['1km', '1km', 'Quận 3']);
});

test('a press opens the entry’s target, including with two ads in one row', async () => {
  const group = ad(8, { layoutFormat: '1:1', adType: 'PICK_ADS', adId: 80, dynamicLink: 'link' });
  await show(rowsOf(group, ad(9, { layoutFormat: '1:1', payload2: { toPrice: 5 } }), item(1)));

  // The buttons are collected once, before the first press, and their order on screen gives the
  // order of the expected entries.
  for (const button of screen.getAllByRole('button')) {
    await press(button);
  }

  expect(openedScreens()).toEqual([
    ['PickGroupProduct', { id: 80, advertisingName: 'Hội 8', dynamicLink: 'link' }],
    ['SearchResults', { AdsConditionsPayload: { toPrice: 5 }, AdsId: 9 }],
    ['ProductDetail', { productId: 1, productLitleInfo: { id: 1, imageUrl: '', productName: 'Xe 1' } }],
  ]);
});

// The third value replaces the block's layout, so a case can claim a layout that its records do
// not fit. Three items without a layout fail on their count, for example, and two wide ads fail
// because that layout takes exactly one.
test.each<[string, FeedRecord[], object | undefined]>([
  ['three items', [item(1), item(2), item(3)], undefined],
  ['no advertisement where one should be', [item(1), item(2)], { type: 'ADS', layout: '1_ANY' }],
  ['two wide advertisements', [ad(1, {}), ad(2, {})], { type: 'ADS', layout: '2_HORIZONTAL' }],
  ['an unknown layout', [ad(1, {}), item(2)], { type: 'ADS', layout: '3_ANY' }],
])('a row with %s renders nothing', async (_, records, breakLayout) => {
  // Flattening keeps the prepared entries but drops the rows and layouts that the transformation
  // chose, leaving one row under the layout of the case.
  await show([
    { id: 'row', items: rowsOf(...records).flatMap(({ items }) => items), breakLayout: breakLayout as never },
  ]);
  expect(screen.queryByRole('button')).toBeNull();
});
