/*
 * Runs each predicate over the same ids and records and expects exactly its own back, in list
 * order, with numbers before records.
 */
import { isBagsCustomizeInfo, isClothesCustomizeInfo, isShoesCustomizeInfo } from './categoryIds';

test.each([
  [isShoesCustomizeInfo, [120101, 120105, 120200, 120303, { id: 120203 }]],
  [isClothesCustomizeInfo, [30101, 30201, 30301]],
  [isBagsCustomizeInfo, [30102, 30302, { id: 30202 }]],
])('%p matches only its own sub-categories', (isInGroup, own) => {
  // 120100 and 120304 lie just outside the shoe range.
  const all = [120101, 120105, 120200, 120303, 120100, 120304, 30101, 30201, 30301, 30102, 30302, 30104, 12];
  const records = [{ id: 120203 }, { id: 30202 }, {}, undefined, null];
  expect([...all, ...records].filter(isInGroup)).toEqual(own);
});
