import { applyMiddleware, legacy_createStore as createStore } from 'redux';
import createSagaMiddleware from 'redux-saga';

import { rootReducer } from './rootReducer';

export const effectRunner = createSagaMiddleware();

export const store = createStore(rootReducer, applyMiddleware(effectRunner));

export type RootState = ReturnType<typeof store.getState>;
