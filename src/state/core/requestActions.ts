import { type ActionReducerMapBuilder, createAction, type PayloadAction } from '@reduxjs/toolkit';

import type { RequestStatus } from '@/models/RequestStatus';

type RequestType = `${string}_REQUEST`;

const OUTCOMES = ['REQUEST', 'SUCCESS', 'FAILURE'];

const withoutOutcome = (type: RequestType) => type.slice(0, -'REQUEST'.length);

/** Creates the request, success and failure action creators, whose types differ only in their suffix. */
export function requestActions<Argument = void, Result = void>(type: RequestType) {
  const name = withoutOutcome(type);
  return [
    createAction<Argument>(type),
    createAction<Result>(`${name}SUCCESS`),
    createAction<unknown>(`${name}FAILURE`),
  ] as const;
}

/** Stores the request's status in the `status` field and its last failure in the `error` field. */
export function trackRequest<State>(
  builder: Pick<ActionReducerMapBuilder<State>, 'addMatcher'>,
  type: RequestType,
  status: keyof State,
  error?: keyof State,
): void {
  const name = withoutOutcome(type);
  builder.addMatcher(
    (action): action is PayloadAction<unknown> =>
      action.type.startsWith(name) && OUTCOMES.includes(action.type.slice(name.length)),
    (draft, action) => {
      const state = draft as State;
      const outcome = action.type.slice(name.length) as RequestStatus;
      state[status] = outcome as State[keyof State];
      if (error && outcome === 'FAILURE') {
        state[error] = action.payload as State[keyof State];
      }
    },
  );
}
