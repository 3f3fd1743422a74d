import { call, debounce, delay, takeEvery, takeLatest } from 'typed-redux-saga';

import { ApiError } from '@/models/ApiError';

type Creator = (...args: never[]) => { type: string };
type ActionOf<Watched> = Watched extends (...args: never[]) => infer Action ? Action : never;
type Handler<Watched extends Creator> = (action: ActionOf<Watched>) => unknown;

function log(error: unknown): void {
  // The REST client logs its own failures.
  if (!(error instanceof ApiError)) {
    console.error((error as Error | undefined)?.message);
  }
}

/** An uncaught error in one handler would terminate the root saga. */
const guarded = <Watched extends Creator>(handler: Handler<Watched>) =>
  function* (action: ActionOf<Watched>) {
    try {
      yield* call(handler, action);
    } catch (error) {
      log(error);
    }
  };

const toPattern = (creators: Creator | readonly Creator[]) => creators as unknown as string;

/** A new action cancels the running handler, even if it comes from another of the given creators. */
export const latest = <Watched extends Creator>(creators: Watched | readonly Watched[], handler: Handler<Watched>) =>
  takeLatest(toPattern(creators), guarded(handler));

export const every = <Watched extends Creator>(creators: Watched | readonly Watched[], handler: Handler<Watched>) =>
  takeEvery(toPattern(creators), guarded(handler));

/** Handles the last action of a burst, once `ms` have passed without another. */
export const debounced = <Watched extends Creator>(
  ms: number,
  creators: Watched | readonly Watched[],
  handler: Handler<Watched>,
) => debounce(ms, toPattern(creators), guarded(handler));

/** Restarts a watcher that throws, as one with its own `take` loop can. */
export function* restartOnError(watcher: () => Generator) {
  for (;;) {
    try {
      yield* call(watcher);
      return;
    } catch (error) {
      log(error);
      yield* delay(0);
    }
  }
}
