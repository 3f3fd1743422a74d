/*
 * Drives the filter page through its visible labels and checks the filter it hands back. The
 * pickers are not operated: a helper takes the callback from the opened picker's parameters and
 * calls it with a row. Results are read from the last call of one shared mock, so calls must not
 * carry over from one test to the next.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import type { ProductFilter } from '@/models/ProductFilter';
import { goBack, paramsOf, perform, press, renderScreen, routeNames, toasts, typeText } from '@/testing';

import { FilterModal } from './FilterModal';

const onAcceptFilterCallback = jest.fn();
const shoes = { id: 12, name: 'Giày' };
const men = { id: 1201, name: 'Nam' };
const sneakers = { id: 120101, name: 'Thể thao' };
const size = { id: 7, name: '41' };

const open = (filterInit: ProductFilter) =>
  renderScreen(<FilterModal />, {
    name: 'FilterAdvancedModal',
    params: { filterInit, onAcceptFilterCallback },
    state: { CategoryList: { categoryList: [{ ...shoes, subCates: [{ ...men, subCates: [sneakers] }] }] } },
  });

async function pick(
  select: RegExp,
  picker: 'ChooseOneStep' | 'ChooseShoesSize' | 'ChooseCateMutiSub',
  row: typeof size,
) {
  await press(select);
  // The callback is read while the picker is still the open route, then called after going back,
  // as a delayed picker would do.
  const { onCallBack } = paramsOf(picker);
  await goBack();
  await perform(() => onCallBack?.(row));
}

/**
 * Gives undefined when the page refused the filter and so made no call.
 */
async function applied() {
  await press('Áp dụng');
  return onAcceptFilterCallback.mock.lastCall?.[0];
}

const field = (name: string) => screen.getByLabelText(name);

test('there is nothing to apply while the values are those it opened with', async () => {
  await open({ order: { key: 'NEWEST', value: 'Mới nhất' } });
  const apply = () => screen.getByRole('button', { name: 'Áp dụng' });
  await press('Mới nhất');
  expect(apply()).toBeEnabled();

  await press('Mới nhất');
  // Typing and clearing a bound, like picking the same condition twice, leaves fields set to
  // undefined, which must count as unchanged.
  typeText('Giá bán từ', '5');
  typeText('Giá bán từ', '');
  await pick(/^Tình trạng/, 'ChooseOneStep', { id: 1, name: 'Mới' });
  await pick(/^Tình trạng/, 'ChooseOneStep', { id: 1, name: 'Mới' });
  expect(apply()).toBeDisabled();
});

test("links shoes to a gender and a type, and keeps the caller's fields", async () => {
  await open({ adId: 3 });
  await pick(/^Loại mặt hàng/, 'ChooseCateMutiSub', shoes);
  await press('Nam');
  await pick(/^Thể loại/, 'ChooseOneStep', sneakers);
  await pick(/^Cỡ giày/, 'ChooseShoesSize', size);
  // The free preset sets both bounds to 0, which must survive as real values rather than be taken
  // for empty ones.
  await press('Miễn phí');
  // Two presses go from unset to on to off, so the filter ends with shipId 1 and not without the
  // field.
  await press('Có giao hàng');
  await press('Có giao hàng');
  await press('Có trả giá');

  expect(await applied()).toEqual({
    adId: 3,
    category: { ...shoes, subCate: { ...men, subCate: sneakers } },
    appendInfo: { size },
    fromPrice: 0,
    toPrice: 0,
    shipId: 1,
    negotiable: true,
  });
  expect(routeNames()).toEqual(['MainTabbar']);
});

test('picking the category again clears it, but not the size', async () => {
  await open({ category: { ...shoes, subCate: men }, appendInfo: { size } });
  await pick(/^Loại mặt hàng/, 'ChooseCateMutiSub', shoes);
  expect(await applied()).toEqual({ appendInfo: { size } });
});

test('a reset leaves only the display radius', async () => {
  await open({ adId: 3, distance: 1, category: shoes, shipId: 2 });
  await press('Thiết lập lại');
  // The strict comparison also rejects keys holding undefined, which proves that a reset replaces
  // the filter instead of patching it.
  expect(await applied()).toStrictEqual({ distance: 10 });
});

test('price bounds the wrong way round are mended or refused', async () => {
  await open({ toPrice: 3_000_000 });
  // 5,000,000 passes the upper bound of 3,000,000, which therefore moves to one million above it.
  typeText('Giá bán từ', '5,000,000');
  expect(field('Giá bán đến')).toHaveDisplayValue('6,000,000');

  // The upper field hasn't been blurred yet, so the range is still reversed when it is applied.
  // The later blur drops the lower bound and lets the next attempt through.
  typeText('Giá bán đến', '2000000');
  expect(await applied()).toBeUndefined();
  expect(toasts()).toEqual(['Vui lòng nhập Giá bán từ <= Giá bán đến']);

  fireEvent(field('Giá bán đến'), 'blur');
  expect(await applied()).toEqual({ toPrice: 2_000_000 });
});
