import { call, put, take } from 'typed-redux-saga';

import { checked } from '@/services/checked';
import { getSuggestKeywordService } from '@/services/product/productServices';
import { latest } from '@/state/core/watch';
import { SignOutSuccessAction } from '@/state/MyProfile/actions';

import { GetSearchKeyOnFirstRequestAction, GetSearchKeyRequestAction, GetSearchKeySuccessAction } from './actions';

/** Loads the suggested keywords at most once per session. No screen dispatches this. */
export function* historySearchKeyOnFirstWatcher() {
  for (;;) {
    yield* take(GetSearchKeyOnFirstRequestAction.type);
    yield* put(GetSearchKeyRequestAction());
    yield* take(SignOutSuccessAction.type);
  }
}

// Only the saga above dispatches this.
export const historySearchKeyWatcher = [
  latest(GetSearchKeyRequestAction, function* () {
    const { dataArray } = yield* call(checked(getSuggestKeywordService), undefined);
    yield* put(GetSearchKeySuccessAction(dataArray ?? []));
  }),
];
