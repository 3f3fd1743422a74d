import { createReducer } from '@reduxjs/toolkit';

import { ToggleAutoPlayInDetailAction } from './actions';

const initState = { detailAutoPlay: true };

/** The user's last play or pause on an item's page decides whether the next item's pitch starts by itself. */
export const AppAudioConfig = createReducer(initState, builder =>
  builder.addCase(ToggleAutoPlayInDetailAction, (state, { payload }) => {
    state.detailAutoPlay = !!payload;
  }),
);
