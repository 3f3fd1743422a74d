import { createReducer } from '@reduxjs/toolkit';

import { GetSearchKeySuccessAction } from './actions';

const initState: { listHistorySearchKey?: string[] } = {};

export const HistorySearchKeyState = createReducer(initState, builder => {
  builder.addCase(GetSearchKeySuccessAction, (state, { payload }) => {
    state.listHistorySearchKey = payload ?? [];
  });
});
