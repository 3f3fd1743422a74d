import type { Action, PayloadAction } from '@reduxjs/toolkit';
import { fork, join, put, take } from 'typed-redux-saga';

import { sagaMiddleware } from '@/state/store';

/** Turns a request that a watcher carries out into a service for `useRequest`. Pass its three action creators. */
export const carriedOut =
  <Payload>([request, success, failure]: readonly [(payload: Payload) => Action, { type: string }, { type: string }]) =>
  async (payload: Payload): Promise<void> => {
    const outcome: PayloadAction<unknown> = await sagaMiddleware
      .run(function* () {
        const answer = yield* fork(function* () {
          return yield* take([success.type, failure.type]);
        });
        yield* put(request(payload));
        return yield* join(answer);
      })
      .toPromise();
    if (outcome.type === failure.type) {
      throw outcome.payload;
    }
  };
