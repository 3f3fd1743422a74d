import { store } from '@/state/store';
import { SetDataLastWhatNewAction } from '@/state/whatNewReducer/actions';
import { NavigationServices } from '@/utils/NavigationServices';

import { currentWhatNew } from './currentWhatNew';

const markAsSeen = () => store.dispatch(SetDataLastWhatNewAction(currentWhatNew));

export function setReadyShowWhatNew(): void {
  markAsSeen();
  NavigationServices.navigate('WhatNew');
}

/** Whether this version brings something that the installation hasn't shown yet; shows it unless `silent`. */
export function checkAndShowWhatNew(silent?: boolean): boolean {
  const seen = store.getState().whatNewReducer.dataLastWhatNew;
  if (!seen) {
    // To a new user everything is new.
    markAsSeen();
    return false;
  }
  const isNew = seen.keyNumber < currentWhatNew.keyNumber;
  if (isNew && !silent) {
    setReadyShowWhatNew();
  }
  return isNew;
}
