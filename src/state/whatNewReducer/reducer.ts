/*
 * Holds one record in the store and replaces it whole with the payload of each
 * SetDataLastWhatNewAction; until the first one the field is absent.
 */
import { createReducer } from '@reduxjs/toolkit';

import { SetDataLastWhatNewAction } from './actions';
import type { WhatNewRecord } from './WhatNewRecord';

interface WhatNewState {
  /** The last record seen on this installation. */
  dataLastWhatNew?: WhatNewRecord;
}

const initState: WhatNewState = {};

export const whatNewReducer = createReducer(initState, builder =>
  builder.addCase(SetDataLastWhatNewAction, (state, { payload }) => {
    state.dataLastWhatNew = payload;
  }),
);
