/*
 * Checks the conversions between the shapes of a chosen category: a path linked by `subCate`, a
 * branch with one child in each `subCates`, and a flat list of nodes, top first.
 */
import {
  convertArrayCateToCate,
  convertArrayChooseToText,
  convertCateChooseToTextSub,
  convertCateToArrayCate,
  getDeepestCategory,
  parseToParentCategoryTree,
} from './categoryConverters';

const shoes = { id: 12, name: 'Giày' };
const men = { id: 1201, name: 'Nam' };
const sneakers = { id: 120101, name: 'Sneaker' };
const path = { ...shoes, subCate: { ...men, subCate: sneakers } };
/**
 * Holds the same nodes as `path`, so both must give the same results.
 */
const branch = { ...shoes, subCates: [{ ...men, subCates: [sneakers] }] };

test.each([
  ['a path', path, sneakers, 'Giày Nam - Sneaker'],
  ['a branch', branch, sneakers, 'Giày Nam - Sneaker'],
  ['two levels', { ...shoes, subCate: men }, men, 'Giày Nam'],
  ['one level', shoes, shoes, 'Giày'],
  ['no category', undefined, undefined, undefined],
])('reads the deepest node and the text of %s', (_, category, deepest, text) => {
  expect(getDeepestCategory(category)).toEqual(deepest);
  expect(convertCateChooseToTextSub(category)).toBe(text);
});

test('converts between a path, a branch and a list of nodes', () => {
  // `toStrictEqual` also rejects keys set to undefined, such as an `image` that a node doesn't
  // have.
  expect(parseToParentCategoryTree(path)).toStrictEqual({ subCates: [branch] });
  expect(parseToParentCategoryTree(undefined)).toBeUndefined();
  expect(convertCateToArrayCate(branch)?.map(({ id }) => id)).toEqual([12, 1201, 120101]);
  expect(convertCateToArrayCate(shoes)).toBeUndefined();

  // The list's order alone makes the branch: the nodes' own `subCates` are ignored, so 'Nữ'
  // disappears although it comes before `men`.
  const drilled = [{ ...shoes, subCates: [{ id: 1202, name: 'Nữ' }, men] }, { ...men, subCates: [sneakers] }, sneakers];
  expect(convertArrayCateToCate(drilled)).toStrictEqual(branch);
  expect(convertArrayCateToCate([])).toBeUndefined();
});

test('joins the names of chosen options', () => {
  // The nameless option adds no dash, and the first option's missing id becomes 0.
  expect(convertArrayChooseToText([{ name: 'A' }, { name: 'B' }, {}])).toMatchObject({ id: 0, displayName: 'A - B' });
  expect(convertArrayChooseToText([])).toBeUndefined();
});
