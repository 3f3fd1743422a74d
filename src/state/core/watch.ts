import type { Action } from 'redux';
import { call, delay, fork, race, take } from 'typed-redux-saga';

import { ApiError } from '@/models/ApiError';

type Creator = ((...args: never[]) => { type: string }) & { type: string };
type ActionOf<Watched> = Watched extends (...args: never[]) => infer Action ? Action : never;
type Handler<Watched extends Creator> = (action: ActionOf<Watched>) => unknown;

/** A handler for actions of some types. `runWatchers` starts it. */
interface Watcher {
  types: string[];
  handler: (action: never) => unknown;
}

function log(error: unknown): void {
  // The REST client logs its own failures.
  if (!(error instanceof ApiError)) {
    console.error((error as Error | undefined)?.message);
  }
}

const typesOf = (creators: Creator | readonly Creator[]) => [creators].flat().map(({ type }) => type);

export const every = <Watched extends Creator>(
  creators: Watched | readonly Watched[],
  handler: Handler<Watched>,
): Watcher => ({ types: typesOf(creators), handler });

/** A new action cancels the running handler, even if it comes from another of the given creators. */
export const latest = <Watched extends Creator>(
  creators: Watched | readonly Watched[],
  handler: Handler<Watched>,
): Watcher =>
  every(creators, function* (action) {
    yield* race([call(handler, action), take(typesOf(creators))]);
  });

/** Handles the last action of a burst, once `ms` have passed without another. */
export const debounced = <Watched extends Creator>(
  ms: number,
  creators: Watched | readonly Watched[],
  handler: Handler<Watched>,
): Watcher =>
  every(creators, function* (action) {
    const [isLast] = yield* race([delay(ms), take(typesOf(creators))]);
    if (isLast) {
      yield* fork(handler, action);
    }
  });

/** An uncaught error in one handler would terminate the root saga. */
function* handle({ handler }: Watcher, action: Action) {
  try {
    yield* call(handler, action as never);
  } catch (error) {
    log(error);
  }
}

/** Hands each action to its watchers. Waiting in a saga of its own for each would take a sixth of the app's start. */
export function* runWatchers(watchers: Watcher[]) {
  const watchersOf = new Map<string, Watcher[]>();
  for (const watcher of watchers) {
    watcher.types.forEach(type => watchersOf.set(type, [...(watchersOf.get(type) ?? []), watcher]));
  }
  for (;;) {
    const action = yield* take();
    for (const watcher of watchersOf.get(action.type) ?? []) {
      yield* fork(handle, watcher, action);
    }
  }
}

/** Restarts a saga that throws, as one with its own `take` loop can. */
export function* restartOnError(saga: () => Generator) {
  for (;;) {
    try {
      yield* call(saga);
      return;
    } catch (error) {
      log(error);
      yield* delay(0);
    }
  }
}
