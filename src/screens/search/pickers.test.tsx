/*
 * Runs the category picker and the multiple-choice picker in a test navigator and checks what they
 * return, and that they close afterwards. The category tests cover walking the tree, quick double
 * presses, choosing for a filter and reloading after a failure. Most of them put the category list
 * straight into the store; the reload test gets it from the fake backend instead.
 */
import { screen } from '@testing-library/react-native';

import { ApiError } from '@/models/ApiError';
import type { RouteParams } from '@/models/routes';
import { getCategoriesApi, productConditions } from '@/services/product/productApis';
import { getShippingStatus } from '@/services/shipping/shippingApis';
import { backend, press, pressBackButton, renderScreen, routeNames, startWatchers, wait } from '@/testing';

import { ChooseCateMutiSub } from './ChooseCateMutiSub/ChooseCateMutiSub';
import { MutiChooseOneStep } from './MutiChooseOneStep/MutiChooseOneStep';

const onCallBack = jest.fn();
const [sneaker, boot] = [
  { id: 3, name: 'Sneaker' },
  { id: 4, name: 'Bốt' },
];
/**
 * Builds the shoes branch with the given leaves. The same shape serves as the tree on offer, with
 * both leaves, and as a chosen path, with just one.
 */
const shoes = (...kinds: (typeof boot)[]) => ({
  id: 1,
  name: 'Giày',
  subCates: [{ id: 2, name: 'Nam', subCates: kinds }],
});

async function openCategories(params: RouteParams['ChooseCateMutiSub']) {
  const state = { CategoryList: { categoryList: [shoes(sneaker, boot), { id: 5, name: 'Sách' }] } };
  await renderScreen(<ChooseCateMutiSub />, { name: 'ChooseCateMutiSub', params: { ...params, onCallBack }, state });
  await wait(250);
}

test('walks down the previous path, back up, and returns the branch to a leaf', async () => {
  await openCategories({ choose: shoes(sneaker) });
  await press('Giày Nam - Sneaker');
  await pressBackButton();
  await press('Giày');
  await press('Nam');
  expect(screen.getByRole('radio', { name: 'Sneaker' })).toBeChecked();

  // Pressing a leaf finishes the choice. The result has Bốt as its only leaf, although the tree
  // also holds Sneaker.
  await press('Bốt');
  expect(onCallBack.mock.calls).toEqual([[shoes(boot)]]);
  expect(routeNames()).toEqual(['MainTabbar']);
});

test('a double tap on a branch opens one level', async () => {
  await openCategories({});
  // After 100 ms the next level is already on screen, so the second press does find "Nam", but it
  // comes too soon to open that branch.
  await press('Giày', { waitMs: 100 });
  await press('Nam');
  expect(screen.getByText('Nam')).toBeOnTheScreen();
});

test('a filter picks a top-level category', async () => {
  await openCategories({ forFilter: true });
  await press('Giày');
  // The category is returned without its `subCates`, although the one in the store has them.
  expect(onCallBack.mock.calls).toEqual([[{ id: 1, name: 'Giày' }]]);
});

test('categories that failed to load can be loaded again', async () => {
  startWatchers();
  // The store holds no categories in this test, so the screen depends on this request, which fails
  // at first.
  backend.on(getCategoriesApi, new ApiError(601));
  await renderScreen(<ChooseCateMutiSub />, { name: 'ChooseCateMutiSub', params: {} });
  await wait(250);
  expect(screen.getByText('Mất kết nối!')).toBeOnTheScreen();

  // The answer is replaced before the retry, so the new category can show up only if the button
  // really sends the request again.
  backend.on(getCategoriesApi, { dataArray: [{ id: 5, name: 'Sách' }] });
  backend.on(productConditions, {});
  backend.on(getShippingStatus, {});
  await press('Tải lại');
  expect(screen.getByText('Sách')).toBeOnTheScreen();
});

// Each press toggles a row: Sneaker, Bốt and Sneaker again leave only Bốt. Ids match across types,
// so pressing Bốt unticks the earlier choice with id '4'. With no press at all the result is
// undefined, not an empty list.
test.each([
  ['nothing', undefined, [], undefined],
  ['A, B and A', undefined, ['Sneaker', 'Bốt', 'Sneaker'], [boot]],
  ['what was ticked with a text id', [{ id: '4', name: 'Bốt' }], ['Bốt'], []],
])('several options: pressing %s', async (_, choose, names, ticked) => {
  const params = { data: [sneaker, boot], choose, onCallBack };
  await renderScreen(<MutiChooseOneStep />, { name: 'MutiChooseOneStep', params });
  await wait(250);
  for (const name of [...names, 'Xong']) {
    await press(name);
  }
  expect(onCallBack.mock.calls).toEqual([[ticked]]);
  expect(routeNames()).toEqual(['MainTabbar']);
});
