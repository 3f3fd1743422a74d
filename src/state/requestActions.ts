import { type ActionReducerMapBuilder, createAction, type PayloadAction } from '@reduxjs/toolkit';

import type { RequestStatus } from '@/models/RequestStatus';

type RequestType = `${string}_REQUEST`;

const OUTCOMES = ['REQUEST', 'SUCCESS', 'FAILURE'];

const withoutOutcome = (type: RequestType) => type.slice(0, -'REQUEST'.length);

/** The creators of a request, its success and its failure, whose types differ in the last word alone. */
export function requestActions<Argument = void, Result = void>(type: RequestType) {
  const name = withoutOutcome(type);
  return [
    createAction<Argument>(type),
    createAction<Result>(`${name}SUCCESS`),
    createAction<unknown>(`${name}FAILURE`),
  ] as const;
}

/** Keeps in `status` how far the request has come, and in `error` why it failed last. */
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
