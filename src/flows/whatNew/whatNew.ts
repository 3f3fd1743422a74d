import { store } from '@/state/store';
import { SetDataLastWhatNewAction } from '@/state/whatNewReducer/actions';
import { NavigationServices } from '@/utils/NavigationServices';

import { currentWhatNew } from './currentWhatNew';

const markAsSeen = () => store.dispatch(SetDataLastWhatNewAction(currentWhatNew));

export function setReadyShowWhatNew(): void {
  markAsSeen();
  NavigationServices.navigate('WhatNew');
}

/** Returns whether there are unseen release notes, and shows them unless `silent`. */
export function checkAndShowWhatNew(silent?: boolean): boolean {
  const seen = store.getState().whatNewReducer.dataLastWhatNew;
  if (!seen) {
    // A fresh installation skips the release notes.
    markAsSeen();
    return false;
  }
  const isNew = seen.keyNumber < currentWhatNew.keyNumber;
  if (isNew && !silent) {
    setReadyShowWhatNew();
  }
  return isNew;
}
