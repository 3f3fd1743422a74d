/*
 * Walks one shared store through the life of the release notes: no stored record, an older record,
 * then the current one. The steps depend on their order, since each starts from the record and the
 * count of `open` calls that the previous ones left.
 */
import { store } from '@/state/store';
import { SetDataLastWhatNewAction } from '@/state/whatNewReducer/actions';
import { emitter } from '@/utils/emitter';
import { NAVIGATION_ACTIONS } from '@/utils/NavigationServices';

import { currentWhatNew } from './currentWhatNew';
import { checkAndShowWhatNew, setReadyShowWhatNew } from './whatNew';

const open = jest.fn();
emitter.on(NAVIGATION_ACTIONS.NAVIGATE, open);

const seen = () => store.getState().whatNewReducer.dataLastWhatNew?.keyNumber;

test('shows the screen once after an update, and never on a fresh installation', () => {
  // With nothing stored, the first call stores record 45 without navigating; the second then
  // compares 45 < 45.
  expect(checkAndShowWhatNew()).toBe(false);
  expect(checkAndShowWhatNew()).toBe(false);
  expect(seen()).toBe(45);
  expect(open).not.toHaveBeenCalled();

  store.dispatch(SetDataLastWhatNewAction({ ...currentWhatNew, keyNumber: 44 }));
  // A silent check reports 44 < 45 but leaves the stored record alone, so the next call still
  // finds news.
  expect(checkAndShowWhatNew(true)).toBe(true);
  expect(seen()).toBe(44);
  expect(open).not.toHaveBeenCalled();

  expect(checkAndShowWhatNew()).toBe(true);
  expect(seen()).toBe(45);
  expect(open).toHaveBeenCalledWith('WhatNew');
  expect(checkAndShowWhatNew()).toBe(false);
  expect(open).toHaveBeenCalledTimes(1);

  // Called directly, it navigates even though 45 is already stored.
  setReadyShowWhatNew();
  expect(open).toHaveBeenCalledTimes(2);
});
