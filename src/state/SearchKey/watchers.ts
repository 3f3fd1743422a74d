import { call, put } from 'typed-redux-saga';

import {
  checkKeywordIsSavedService,
  deleteKeywordService,
  saveKeywordService,
} from '@/services/keywords/keywordServices';
import { latest } from '@/state/core/watch';

import * as actions from './actions';

const toFailure = (error: unknown) => ({
  message: (error as Error | undefined)?.message || 'Có lỗi xảy ra, vui lòng thử lại.',
});

function* save({ payload }: ReturnType<typeof actions.SaveKeywordRequestAction>) {
  try {
    const { data } = yield* call(saveKeywordService, payload);
    yield* put(actions.SaveKeywordSuccessAction());
    if (data?.id) {
      yield* put(actions.KeywordCheckIsSavedSetIdAction(data.id));
    }
  } catch (error) {
    yield* put(actions.SaveKeywordFailureAction(toFailure(error)));
  }
}

function* check({ payload: keyword }: ReturnType<typeof actions.KeywordCheckIsSavedRequestAction>) {
  try {
    const { data } = yield* call(checkKeywordIsSavedService, { keyword });
    if (data?.id) {
      yield* put(actions.KeywordCheckIsSavedSetIdAction(data.id));
    }
  } catch (error) {
    yield* put(actions.KeywordCheckIsSavedFailureAction(toFailure(error)));
  }
}

function* remove({ payload: id }: ReturnType<typeof actions.KeywordSavedDeleteRequestAction>) {
  try {
    yield* call(deleteKeywordService, id);
    yield* put(actions.KeywordSavedDeleteSuccessAction());
  } catch (error) {
    yield* put(actions.KeywordSavedDeleteFailureAction(toFailure(error)));
  }
}

// No screen dispatches any of these.
export const onFirstSearchKeyWatcher = [
  latest(actions.SaveKeywordRequestAction, save),
  latest(actions.KeywordCheckIsSavedRequestAction, check),
  latest(actions.KeywordSavedDeleteRequestAction, remove),
];
