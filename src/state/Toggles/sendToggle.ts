import { type ApiError, isRejected } from '@/models/ApiError';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';

import { store } from '../store';

import {
  ToggleFailureAction,
  type ToggleKind,
  type ToggleRequest,
  ToggleRequestAction,
  ToggleSuccessAction,
  type ToggleValues,
} from './actions';
import { toggleKey } from './reducer';

export interface ToggleCall<Kind extends ToggleKind, Response = unknown> {
  kind: Kind;
  id: number;
  /** The endpoint flips the state, and `current` is the one that it flips. */
  send: (value: ToggleValues[Kind], current: ToggleValues[Kind]) => Promise<Response>;
  /** Loads what the backend holds, which only it knows after a response was lost. */
  load: () => Promise<ToggleValues[Kind]>;
  /** Reads the new value from a response that reports it. */
  readValue?: (response: Response, sent: ToggleValues[Kind]) => ToggleValues[Kind];
  /** With false, the value changes only after the response. */
  optimistic?: boolean;
  /** With false, `onSuccess` puts the value into the record it came with, and the store forgets it. */
  stored?: boolean;
  /** Has no response if the value was found to have changed before. */
  onSuccess?: (value: ToggleValues[Kind], response?: Response) => void;
  onFailure?: (error: ApiError) => void;
}

/** What a press changes, without the counts beside it. */
export const markOf = (value: ToggleValues[ToggleKind]) =>
  typeof value === 'boolean' ? value : 'vote' in value ? value.vote : value.isLiked;

/** Changes the value from `shown` to `value`, unless a call for the same record is running. */
export async function sendToggle<Kind extends ToggleKind, Response>(
  call: ToggleCall<Kind, Response>,
  value: ToggleValues[Kind],
  shown: ToggleValues[Kind],
): Promise<void> {
  const { kind, id, send, load, readValue, optimistic = true, stored = true, onSuccess, onFailure } = call;
  const key = toggleKey({ kind, id });
  const toggles = () => store.getState().Toggles;
  const { pending, unanswered } = toggles();
  if (pending[key]) {
    return;
  }
  const request: ToggleRequest = { kind, id, value, isOptimistic: optimistic };
  store.dispatch(ToggleRequestAction(request));

  function succeed(confirmed: ToggleValues[Kind], response?: Response) {
    store.dispatch(ToggleSuccessAction({ kind, id, value: stored ? confirmed : undefined }));
    onSuccess?.(confirmed, response);
  }

  function fail(error: ApiError) {
    const isAnswered = isRejected(error);
    store.dispatch(ToggleFailureAction({ request, isAnswered }));
    onFailure?.(error);
    if (!isAnswered) {
      void findOutcome();
    }
  }

  /** After a lost response, shows what the backend has done: now, or once the connection returns. */
  async function findOutcome() {
    emitter.off(AppEvents.CONNECTION_RETURNED, findOutcome);
    // Until the next press, which finds it out by itself.
    const isUnknown = () => toggles().unanswered[key] === request && !toggles().pending[key];
    const current = isUnknown() ? await load().catch(() => undefined) : undefined;
    if (!isUnknown()) {
      return;
    }
    if (current === undefined) {
      emitter.on(AppEvents.CONNECTION_RETURNED, findOutcome);
    } else if (markOf(current) === markOf(shown)) {
      store.dispatch(ToggleFailureAction({ request, isAnswered: true }));
    } else {
      succeed(current);
    }
  }

  async function change(): Promise<{ confirmed: ToggleValues[Kind]; response?: Response }> {
    let current = shown;
    if (unanswered[key]) {
      current = await load();
      if (markOf(current) === markOf(value)) {
        return { confirmed: current };
      }
    }
    const response = await send(value, current);
    return { confirmed: readValue ? readValue(response, value) : value, response };
  }

  // The slice is reset when the user changes, and the call then no longer matters.
  const isCurrent = () => toggles().pending[key] === request;
  await change().then(
    ({ confirmed, response }) => isCurrent() && succeed(confirmed, response),
    (error: ApiError) => isCurrent() && fail(error),
  );
}
