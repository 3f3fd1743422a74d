/*
 * Pins down which entry the lookup picks from a list with a repeated category and an entry without
 * one.
 */
import { renderHook } from '@testing-library/react-native';

import { useCategoryEvents } from './useCategoryEvents';

test('useCategoryEvents follows the category, takes its first entry, and is empty without one', () => {
  // Each id is the entry's position, so category 12 must give [0], not [2], and no category gives
  // [1].
  const list = [12, null, 12].map((cateId, id) => ({ cateId, events: [{ id, cover: '' }] }));
  const { result, rerender } = renderHook((cateId?: number) => useCategoryEvents(list, cateId));
  const idsFor = (cateId?: number) => {
    rerender(cateId);
    return result.current.map(({ id }) => id);
  };
  expect([idsFor(), idsFor(12), idsFor(5)]).toEqual([[1], [0], []]);
});
