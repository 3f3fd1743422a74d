import { act } from '@testing-library/react-native';
import type { Action } from 'redux';
import type { Task } from 'redux-saga';

import { rootReducer } from '@/state/rootReducer';
import type * as sagas from '@/state/rootSaga';
import { type RootState, sagaMiddleware, store } from '@/state/store';

export type StatePatch = { [Slice in keyof RootState]?: Partial<RootState[Slice]> };

const SET_STATE = '@@testing/SET_STATE';
const initialState = store.getState();

let recorded: Action[] = [];
let sentByTest: Action | undefined;
let watchers: Task | undefined;

store.replaceReducer((state, action: Action & { state?: RootState }) => {
  if (action !== sentByTest) {
    recorded.push(action);
  }
  return action.type === SET_STATE ? action.state! : rootReducer(state, action);
});

beforeEach(() => {
  replaceState(initialState);
  clearDispatched();
});
afterEach(() => watchers?.cancel());

/** Dispatches to the app's store from a test. */
export function dispatch(...actions: Action[]): void {
  act(() => actions.forEach(action => store.dispatch((sentByTest = action))));
  sentByTest = undefined;
}

function replaceState(state: RootState): void {
  const action = { type: SET_STATE, state };
  dispatch(action);
}

/** Overwrites these fields of these slices. */
export function setState(patch: StatePatch): void {
  const state = store.getState();
  const current: Record<string, object> = state;
  const slices = Object.entries<object>(patch).map(([name, fields]) => [name, { ...current[name], ...fields }]);
  replaceState({ ...state, ...Object.fromEntries(slices) });
}

export const getState = () => store.getState();

/** The actions that the app has dispatched, without the test's own. */
export const dispatched = () => [...recorded];

export const dispatchedTypes = () => recorded.map(({ type }) => type);

export function clearDispatched(): void {
  recorded = [];
}

/** Runs the app's sagas until the test ends. */
export function startWatchers(): void {
  // Loaded on demand: the sagas import most services.
  const { rootSaga }: typeof sagas = require('@/state/rootSaga');
  watchers = sagaMiddleware.run(rootSaga);
}
