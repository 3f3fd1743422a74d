import { createAction } from '@reduxjs/toolkit';
import { applyMiddleware, legacy_createStore as createStore } from 'redux';
import createSagaMiddleware from 'redux-saga';
import { delay, put, take } from 'typed-redux-saga';

import { restClient } from '@/services/restClient';
import { processAuthenticatedWatcher } from '@/state/AuthPersistent/watchers';
import { AuthenticatedMissingAction, LoginSuccessAction } from '@/state/Login/actions';
import { SignUpSuccessAction } from '@/state/SignUp/actions';
import { wait } from '@/testing/time';

import { debounced, every, latest, restartOnError, runWatchers } from './watch';

const Request = createAction<number>('REQUEST');
const OtherRequest = createAction<number>('OTHER_REQUEST');
const Success = createAction<number>('SUCCESS');

/** Runs a saga, and returns `dispatch` and the payloads that it has put. */
function run(saga: () => Generator) {
  const results: unknown[] = [];
  const sagaMiddleware = createSagaMiddleware();
  const record = (state = null, action: { type: string; payload?: unknown }) => {
    if (Success.match(action) || AuthenticatedMissingAction.match(action)) {
      results.push(action.payload);
    }
    return state;
  };
  const { dispatch } = createStore(record, applyMiddleware(sagaMiddleware));
  sagaMiddleware.run(restartOnError, saga);
  return { dispatch, results };
}

function* succeedLater({ payload }: { payload: number }) {
  if (payload < 0) {
    throw new Error('Refused');
  }
  yield* delay(100);
  yield* put(Success(payload));
}

test.each([
  ['latest', latest([Request, OtherRequest], succeedLater), [3]],
  ['every', every([Request, OtherRequest], succeedLater), [1, 2, 3]],
  ['debounced', debounced(50, [Request, OtherRequest], succeedLater), [3]],
])('%s applies its concurrency policy and survives a failing handler', async (_, watcher, expected) => {
  const log = jest.spyOn(console, 'error').mockImplementation(() => {});
  const { dispatch, results } = run(() => runWatchers([watcher]));
  dispatch(Request(-1));
  await wait(60);
  expect(log).toHaveBeenCalledWith('Refused');
  dispatch(Request(1));
  dispatch(OtherRequest(2));
  dispatch(Request(3));
  await wait(200);
  expect(results).toEqual(expected);
});

test('every watcher gets an action that another one dispatches while it handles the same or a later one', async () => {
  const next = ({ payload }: { payload: number }) => (payload < 3 ? dispatch(Request(payload + 1)) : undefined);
  const { dispatch, results } = run(() =>
    runWatchers([
      latest(Request, next),
      every(Request, succeedLater),
      latest(OtherRequest, function* (action) {
        yield* delay(10);
        if (action.payload < 8) {
          dispatch(OtherRequest(action.payload + 1));
        }
      }),
      every(OtherRequest, succeedLater),
    ]),
  );
  dispatch(Request(1));
  dispatch(OtherRequest(7));
  await wait(200);
  expect(results).toEqual([1, 2, 3, 7, 8]);
});

test('a saga with its own loop restarts after an error', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const { dispatch, results } = run(function* () {
    for (;;) {
      yield* succeedLater(yield* take(Request));
    }
  });
  dispatch(Request(-1));
  await wait(1);
  dispatch(Request(1));
  await wait(100);
  expect(results).toEqual([1]);
});

test('a new session puts its token on the REST client, and one without a token is reported', () => {
  const { dispatch, results } = run(() => runWatchers(processAuthenticatedWatcher));
  const authorization = () => restClient.defaults.headers.common.Authorization;
  dispatch(LoginSuccessAction({ token: 'login' }));
  dispatch(LoginSuccessAction({ token: '  ' }));
  dispatch({ type: LoginSuccessAction.type });
  expect(authorization()).toBe('login');
  expect(results).toHaveLength(2);
  dispatch(SignUpSuccessAction({ token: ' ' }, 'phoneNumber'));
  expect(authorization()).toBe(' ');
  expect(results).toHaveLength(2);
});
