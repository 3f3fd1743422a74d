import { call, debounce, delay, takeEvery, takeLatest } from 'typed-redux-saga';

import { ApiError } from '@/models/ApiError';

type Creator = (...args: never[]) => { type: string };
type ActionOf<Taken> = Taken extends (...args: never[]) => infer Action ? Action : never;
type Handler<Taken extends Creator> = (action: ActionOf<Taken>) => unknown;

function log(error: unknown): void {
  // The REST client tells of its own failures.
  if (!(error instanceof ApiError)) {
    console.error((error as Error | undefined)?.message);
  }
}

/** An error that escaped one handler would end every watcher of the app. */
const guarded = <Taken extends Creator>(handler: Handler<Taken>) =>
  function* (action: ActionOf<Taken>) {
    try {
      yield* call(handler, action);
    } catch (error) {
      log(error);
    }
  };

const toPattern = (taken: Creator | readonly Creator[]) => taken as unknown as string;

/** A newer action cancels the handler of the older one. Several creators share one such policy. */
export const latest = <Taken extends Creator>(taken: Taken | readonly Taken[], handler: Handler<Taken>) =>
  takeLatest(toPattern(taken), guarded(handler));

export const every = <Taken extends Creator>(taken: Taken | readonly Taken[], handler: Handler<Taken>) =>
  takeEvery(toPattern(taken), guarded(handler));

/** Handles the last action of a burst, once `ms` have passed without another. */
export const debounced = <Taken extends Creator>(
  ms: number,
  taken: Taken | readonly Taken[],
  handler: Handler<Taken>,
) => debounce(ms, toPattern(taken), guarded(handler));

/** Begins a watcher anew when an error ends it, as may happen to one with a loop of its own. */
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
