import { createReducer } from '@reduxjs/toolkit';

import { type HomePlace, SaveBlockHeightAction } from './actions';

const initState: Partial<Record<HomePlace, number>> = {};

/** The last measured heights of the blocks above the feed, so that the next launch can reserve their space. */
export const HomePlaces = createReducer(initState, builder =>
  builder.addCase(SaveBlockHeightAction, (state, { payload: { name, height } }) => {
    state[name] = height;
  }),
);
