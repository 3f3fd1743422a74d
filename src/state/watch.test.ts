import { createAction } from '@reduxjs/toolkit';
import { applyMiddleware, legacy_createStore as createStore } from 'redux';
import createSagaMiddleware from 'redux-saga';
import { delay, put, take } from 'typed-redux-saga';

import { restClient } from '@/services/restClient';
import { wait } from '@/testing/time';

import { processAuthenticatedWatcher } from './AuthPersistent/watchers';
import { AuthenticatedMissingAction, LoginSuccessAction } from './Login/actions';
import { SignUpSuccessAction } from './SignUp/actions';
import { debounced, every, latest, restartOnError } from './watch';

const Ask = createAction<number>('ASK');
const AskElse = createAction<number>('ASK_ELSE');
const Answer = createAction<number>('ANSWER');

/** Runs a watcher, and gives a way to dispatch and the answers that it has put. */
function run(watcher: () => Generator) {
  const answers: unknown[] = [];
  const sagaMiddleware = createSagaMiddleware();
  const record = (state = null, action: { type: string; payload?: unknown }) => {
    if (Answer.match(action) || AuthenticatedMissingAction.match(action)) {
      answers.push(action.payload);
    }
    return state;
  };
  const { dispatch } = createStore(record, applyMiddleware(sagaMiddleware));
  sagaMiddleware.run(restartOnError, watcher);
  return { dispatch, answers };
}

function* answerLater({ payload }: { payload: number }) {
  if (payload < 0) {
    throw new Error('Refused');
  }
  yield* delay(100);
  yield* put(Answer(payload));
}

test.each([
  ['latest', () => latest([Ask, AskElse], answerLater), [3]],
  ['every', () => every([Ask, AskElse], answerLater), [1, 2, 3]],
  ['debounced', () => debounced(50, [Ask, AskElse], answerLater), [3]],
])('%s keeps its policy, and goes on after a handler has failed', async (_, watcher, expected) => {
  const log = jest.spyOn(console, 'error').mockImplementation(() => {});
  const { dispatch, answers } = run(watcher);
  dispatch(Ask(-1));
  await wait(60);
  expect(log).toHaveBeenCalledWith('Refused');
  dispatch(Ask(1));
  dispatch(AskElse(2));
  dispatch(Ask(3));
  await wait(200);
  expect(answers).toEqual(expected);
});

test('a watcher with a loop of its own begins anew after an error', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const { dispatch, answers } = run(function* () {
    for (;;) {
      yield* answerLater(yield* take(Ask));
    }
  });
  dispatch(Ask(-1));
  await wait(1);
  dispatch(Ask(1));
  await wait(100);
  expect(answers).toEqual([1]);
});

test('a new session puts its token on the REST client, and one without a token is reported', () => {
  const { dispatch, answers } = run(processAuthenticatedWatcher);
  const authorization = () => restClient.defaults.headers.common.Authorization;
  dispatch(LoginSuccessAction({ token: 'login' }));
  dispatch(LoginSuccessAction({ token: '  ' }));
  dispatch({ type: LoginSuccessAction.type });
  expect(authorization()).toBe('login');
  expect(answers).toHaveLength(2);
  dispatch(SignUpSuccessAction({ token: ' ' }, 'phoneNumber'));
  expect(authorization()).toBe(' ');
  expect(answers).toHaveLength(2);
});
