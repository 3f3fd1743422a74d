/*
 * Checks which rows a category yields, then how the rendered list unfolds and where its rows lead.
 */
import { screen } from '@testing-library/react-native';

import { goBack, paramsOf, press, renderScreen } from '@/testing';

import { ProductInfoList } from './ProductInfoList';
import { convertDataCustomCate } from './productInfoRows';

const option = (name: string) => ({ id: 1, name });
/**
 * Fills every attribute whatever the category, so a row missing from the result was left out by
 * the category and not for lack of data. The blank shipping name must be skipped: the three
 * options join to "Gặp/Gửi", without a double slash.
 */
const infoOf = (categoryId: number) => ({
  subCate: { id: 3, name: 'Đồ', subCate: { id: categoryId, name: 'Nam' } },
  brand: option('Biti'),
  size: option('40'),
  authentic: option('Thật'),
  length: option('10'),
  width: option('30'),
  height: option('20'),
  condition: option('Mới'),
  ship: [option('Gặp'), option(''), option('Gửi')],
});

test.each([
  [120101, ['Thương hiệu: Biti', 'Cỡ giày: 40', 'Loại giày: Thật']],
  [30101, ['Thương hiệu: Biti']],
  [30102, ['Thương hiệu: Biti', 'Rộng: 10', 'Dài: 30', 'Cao: 20']],
  [10001, []],
])('category %d has only its own attributes', (id, own) => {
  expect(convertDataCustomCate(infoOf(id))!.map(({ title, value }) => `${title}: ${value}`)).toEqual([
    'Loại mặt hàng: Đồ Nam',
    ...own,
    'Tình trạng mặt hàng: Mới',
    'Phương thức giao hàng: Gặp/Gửi',
  ]);
});

test('rows beyond the third unfold, and lead to a search or to their explanation', async () => {
  // This category yields six rows with the condition fifth, so 'Mới' is hidden until the list
  // unfolds.
  const appendInfo = infoOf(120101);
  await renderScreen(<ProductInfoList product={{ id: 7, appendInfo }} />);
  expect(screen.queryByText('Mới')).toBeNull();
  await press('Xem thêm');

  await press('Mới');
  // The search gets the nested category and the complete condition option, not just the text that
  // was pressed.
  expect(paramsOf('SearchResults')).toEqual({
    comeFrom: 'SEARCH',
    NewsfeedFilterParam: { category: appendInfo.subCate, appendInfo: { condition: appendInfo.condition } },
  });
  await goBack();
  await press('Giải thích: Tình trạng mặt hàng');
  expect(paramsOf('ChooseOneStep')).toMatchObject({ choose: appendInfo.condition, isView: true });
  expect(paramsOf('ChooseOneStep').data![0]!.des).toBeTruthy();
});
