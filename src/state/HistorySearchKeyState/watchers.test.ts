import { getSuggestKeywordApi } from '@/services/product/productApis';
import { SignOutSuccessAction } from '@/state/MyProfile/actions';
import { backend, dispatch, getState, startWatchers, wait } from '@/testing';

import { GetSearchKeyOnFirstRequestAction } from './actions';

test('the suggested keywords load once per session, and a refusal keeps the former ones', async () => {
  startWatchers();
  dispatch(GetSearchKeyOnFirstRequestAction(), GetSearchKeyOnFirstRequestAction());
  await wait(0);
  await backend.lastCall(getSuggestKeywordApi).reply({ dataArray: ['sofa'] });

  dispatch(SignOutSuccessAction(), GetSearchKeyOnFirstRequestAction());
  await wait(0);
  await backend.lastCall(getSuggestKeywordApi).reply({ responseCode: 500 });

  expect(backend.calls(getSuggestKeywordApi)).toHaveLength(2);
  expect(getState().HistorySearchKeyState.listHistorySearchKey).toEqual(['sofa']);
});
