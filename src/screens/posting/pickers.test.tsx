/*
 * Checks the two option pickers as a user meets them: what is selected, what is offered, and when
 * the choice is reported. Both screens get their options and callback through route parameters.
 * The one-choice list is given 250 ms before it is inspected, and closes before it reports.
 */
import { screen } from '@testing-library/react-native';

import { press, renderScreen, routeNames, wait } from '@/testing';

import { ChooseOneStep } from './ChooseOneStep/ChooseOneStep';
import { ChooseShoesSize } from './ChooseShoesSize/ChooseShoesSize';

/**
 * The size test expects exactly one call although the first test makes two, so calls have to be
 * cleared between tests.
 */
const onCallBack = jest.fn();
const data = [
  { id: '1', name: 'Mới', des: 'Còn nguyên hộp' },
  { id: 2, name: 'Cũ' },
];

test('two quick picks close the list once and are both reported afterwards', async () => {
  // The chosen id is the number 1 while the row has the string '1'; the two are expected not to
  // match, so no row is checked.
  const params = { data, choose: { id: 1 }, onCallBack };
  await renderScreen(<ChooseOneStep />, { name: 'ChooseOneStep', params, below: ['MainTabbar', 'PostDescription'] });
  await wait(250);
  expect(screen.queryByRole('radio', { checked: true })).toBeNull();

  await press([/^Mới/, 'Cũ'], { waitMs: 200 });
  expect(routeNames()).toEqual(['MainTabbar', 'PostDescription']);
  expect(onCallBack).not.toHaveBeenCalled();
  await wait(100);
  expect(onCallBack.mock.calls).toEqual([[data[0]], [data[1]]]);
});

test('a list that is only viewed has no controls but the close button', async () => {
  await renderScreen(<ChooseOneStep />, { name: 'ChooseOneStep', params: { data, isView: true } });
  await wait(250);
  expect(screen.getByText('Chọn')).toBeOnTheScreen();
  expect(screen.getByText('Còn nguyên hộp')).toBeOnTheScreen();
  expect(screen.queryByRole('radio')).toBeNull();
});

test('the size table never offers its first row', async () => {
  // Builds the rows 39/6, 40/7 and 41/8 with ids 0 to 2, so the row that must stay hidden is the
  // one showing 39.
  const sizes = [0, 1, 2].map(id => ({ id, name: [`${39 + id}`, `${6 + id}`] }));
  const params = { data: sizes, dataTitle: ['VN', 'US'], choose: { id: 1 }, onCallBack };
  await renderScreen(<ChooseShoesSize />, { name: 'ChooseShoesSize', params });
  expect(screen.queryByText('39')).toBeNull();
  expect(screen.getByRole('radio', { name: 'VN 40, US 7' })).toBeChecked();

  await press('VN 41, US 8');
  expect(onCallBack.mock.calls).toEqual([[sizes[2]]]);
});

test('a picker whose options failed to load says so', async () => {
  await renderScreen(<ChooseOneStep />, { name: 'ChooseOneStep', params: { title: 'Loại giày', onCallBack } });
  await wait(250);
  expect(screen.getByText('Chưa có lựa chọn nào')).toBeOnTheScreen();
});
