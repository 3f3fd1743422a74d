import { createReducer } from '@reduxjs/toolkit';

import { BadgeCounterSuccessAction } from './actions';

interface BulletinState {
  /** New threads in the neighbourhood. */
  badgeCounter: number;
}

const initState: BulletinState = { badgeCounter: 0 };

export const Bulletin = createReducer(initState, builder =>
  builder.addCase(BadgeCounterSuccessAction, (state, { payload }) => {
    state.badgeCounter = payload;
  }),
);
