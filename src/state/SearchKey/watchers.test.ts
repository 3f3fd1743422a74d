import { ApiError } from '@/models/ApiError';
import { checkKeywordIsSavedApi, deleteKeywordApi, saveKeywordApi } from '@/services/keywords/keywordApis';
import { backend, dispatch, getState, startWatchers, wait } from '@/testing';

import { KeywordCheckIsSavedRequestAction, KeywordSavedDeleteRequestAction, SaveKeywordRequestAction } from './actions';

test('the id of a saved keyword is kept until its deletion succeeds', async () => {
  startWatchers();
  dispatch(SaveKeywordRequestAction({ keyword: 'sofa' }), KeywordCheckIsSavedRequestAction('bàn'));
  await wait(0);
  await backend.lastCall(saveKeywordApi).reply({ data: { id: 7 } });
  await backend.lastCall(checkKeywordIsSavedApi).reply({ data: {} });
  expect(getState().SearchKey).toMatchObject({ saveKeywordRequestStatus: 'SUCCESS', keywordSavedId: 7 });

  backend.on(deleteKeywordApi, new ApiError(500, 'Đang bảo trì'));
  dispatch(KeywordSavedDeleteRequestAction(7));
  await wait(0);
  expect(getState().SearchKey).toMatchObject({ keywordSavedId: 7, error: { message: 'Đang bảo trì' } });

  backend.on(deleteKeywordApi, {});
  dispatch(KeywordSavedDeleteRequestAction(7));
  await wait(0);
  expect(backend.lastCall(deleteKeywordApi).body).toEqual({ id: 7 });
  expect(getState().SearchKey.keywordSavedId).toBeUndefined();
});
