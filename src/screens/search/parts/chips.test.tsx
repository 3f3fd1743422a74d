/*
 * Checks the wording of the price chip and what the sort, price and shoe chips report when a value
 * is picked or cleared. Pickers aren't operated through their own screens: `pick` reads the params
 * a chip opened one with and calls its callback directly.
 */
import { screen } from '@testing-library/react-native';

import type { Choice } from '@/models/Choice';
import { SORT_COLLECTIONS } from '@/models/SortOption';
import { goBack, paramsOf, press, renderScreen } from '@/testing';

import { priceLabel } from './priceRange';
import { SearchCustomForShoes } from './SearchCustomForShoes';
import { SortPriceChips } from './SortPriceChips';

const onChange = jest.fn();

/**
 * Opens a chip's picker, leaves it, then hands back the row at the given index. The params must be
 * read before going back, while the picker's route still exists. Returns the row names, so a test
 * can check what was offered.
 */
async function pick(chip: string, row: number) {
  await press(chip);
  const { data = [], onCallBack } = paramsOf('ChooseOneStep');
  await goBack();
  onCallBack?.(data[row] as Choice);
  return data.map(({ name }) => name);
}

// Amounts are rounded to one decimal, so 999,960 reads as 1Tr and 1,250,000 as 1.3Tr. Equal bounds
// give a single price, and 0 is a real bound, unlike undefined.
test.each([
  [undefined, undefined, undefined],
  [0, 0, 'Miễn phí'],
  [undefined, 999, 'Dưới 999'],
  [undefined, 1_500_000_000, 'Dưới 1.5Tỷ'],
  [999_960, undefined, 'Trên 1Tr'],
  [0, 500_000, '0 - 500K'],
  [2_500_000, 2_500_000, '2.5Tr'],
  [1_250_000, 12_345_678, '1.3Tr - 12.3Tr'],
])('the price chip for %s to %s reads %s', (fromPrice, toPrice, label) => {
  expect(priceLabel({ fromPrice, toPrice })).toBe(label);
});

test('picking the current sort removes it, and the price chip clears both bounds', async () => {
  const sort = { key: 'PRICE_LOW_TO_HIGH', value: 'Rẻ nhất' } as const;
  // A lower bound of 0 alone is enough to make the price chip active, which gives it the clear
  // button pressed below.
  await renderScreen(<SortPriceChips sort={sort} fromPrice={0} onPricingChange={onChange} onSortChange={onChange} />);

  expect(await pick('Rẻ nhất', 0)).toEqual(['Mới nhất - Mặc định', 'Rẻ nhất']);
  await pick('Rẻ nhất', 1);
  await press('Bỏ lọc Giá');
  // Strict equality matters here: a looser check would accept an empty object in place of the two
  // undefined bounds.
  expect(onChange.mock.calls).toStrictEqual([
    [SORT_COLLECTIONS.NEWEST],
    [undefined],
    [{ fromPrice: undefined, toPrice: undefined }],
  ]);
});

test("the shoes chips offer the gender's types, and keep a value that is picked again", async () => {
  const [men, sneakers] = [
    { id: 1201, name: 'Nam' },
    { id: 120101, name: 'Thể thao' },
  ];
  // The id has to be the one `useShoesOptions` looks for among the categories, or no genders would
  // be offered.
  const shoes = { id: 12, name: 'Giày' };
  await renderScreen(
    <SearchCustomForShoes
      category={{ ...shoes, subCate: men }}
      appendInfo={{ size: { id: 7, name: '41' } }}
      onGenderChange={onChange}
      onTypeChange={onChange}
      onInfoChanged={onChange}
    />,
    { state: { CategoryList: { categoryList: [{ ...shoes, subCates: [{ ...men, subCates: [sneakers] }] }] } } },
  );
  expect(screen.getByText('Size 41')).toBeOnTheScreen();

  // Row 0 is the gender already chosen, and it is reported again instead of being removed as a
  // repeated sort would be.
  await pick('Nam', 0);
  await pick('Thể loại', 0);
  await press('Bỏ lọc Size giày');
  expect(onChange.mock.calls).toStrictEqual([[men], [sneakers], [{ size: undefined }]]);
});
