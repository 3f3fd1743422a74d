import { createReducer } from '@reduxjs/toolkit';

import { SetTourGuideAction } from './actions';

interface ToursGuideState {
  /** Absent until the home screen's tour has been finished or skipped. */
  homepage?: 'FINISHED';
}

const initState: ToursGuideState = {};

export const ToursGuide = createReducer(initState, builder =>
  builder.addCase(SetTourGuideAction, (state, { payload }) => {
    state.homepage = payload;
  }),
);
