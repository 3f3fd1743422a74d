import { createReducer } from '@reduxjs/toolkit';

import { type HomePlace, SaveBlockHeightAction } from './actions';

const initState: Partial<Record<HomePlace, number>> = {};

/** How high the blocks above the feed were last time: the next start keeps that much free for them. */
export const HomePlaces = createReducer(initState, builder =>
  builder.addCase(SaveBlockHeightAction, (state, { payload: { name, height } }) => {
    state[name] = height;
  }),
);
