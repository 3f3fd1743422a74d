import type { Action, PayloadAction } from '@reduxjs/toolkit';
import { call, fork, join, put, take } from 'typed-redux-saga';

import { sagaMiddleware } from '@/state/store';

import { cancelOnUserChange } from './cancelOnUserChange';
import { USER_CHANGES } from './userChanges';
import { every } from './watch';

/** Goes from a request to its outcome, since another request may end with the same type of action. */
interface RequestMeta {
  requestId: number;
}

type Outcome = PayloadAction<unknown, string, RequestMeta | undefined>;

let lastRequestId = 0;

/**
 * Returns a service for `useRequest` whose request a watcher carries out. Pass the request's three action creators;
 * `requestWatcher` returns the watcher.
 */
export const watchedService =
  <Payload>([request, success, failure]: readonly [(payload: Payload) => Action, { type: string }, { type: string }]) =>
  async (payload: Payload): Promise<void> => {
    const meta: RequestMeta = { requestId: ++lastRequestId };
    const isOutcome = (action: Action) =>
      [success.type, failure.type].includes(action.type) && (action as Outcome).meta?.requestId === meta.requestId;
    // Which cancels the request.
    const isUserChange = (action: Action) => USER_CHANGES.some(({ type }) => type === action.type);

    const outcome = await sagaMiddleware
      .run(function* () {
        const answer = yield* fork(function* () {
          return (yield* take((action: Action) => isOutcome(action) || isUserChange(action))) as Outcome;
        });
        yield* put({ ...request(payload), meta });
        return yield* join(answer);
      })
      .toPromise();
    if (isUserChange(outcome)) {
      throw new Error('The user has changed');
    }
    if (outcome.type === failure.type) {
      throw outcome.payload;
    }
  };

/**
 * Returns the watcher of such a request, which calls the service and puts the outcome. A further request doesn't cancel
 * it, since the backend carries out both, and whoever sent the first one waits for its outcome.
 */
export const requestWatcher = <Payload>(
  request: ((payload: Payload) => PayloadAction<Payload>) & { type: string },
  service: (payload: Payload) => Promise<unknown>,
  success: (payload: Payload) => Action,
  failure: (error: unknown) => Action,
) =>
  every(
    request,
    cancelOnUserChange(function* ({ payload, meta }: PayloadAction<Payload> & { meta?: RequestMeta }) {
      let outcome;
      try {
        yield* call(service, payload);
        outcome = success(payload);
      } catch (error) {
        outcome = failure(error);
      }
      yield* put({ ...outcome, meta });
    }),
  );
