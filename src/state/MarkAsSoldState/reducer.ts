import { createReducer } from '@reduxjs/toolkit';

import type { RequestStatus } from '@/models/RequestStatus';
import { trackRequest } from '@/state/core/requestActions';

import { MarkAsSoldActionTypes, MarkAsSoldRequestAction } from './actions';

export const initState: { requestStatus?: RequestStatus; error?: { message: string } } = {};

export const MarkAsSoldState = createReducer(initState, builder => {
  builder.addCase(MarkAsSoldRequestAction, state => {
    state.error = undefined;
  });
  trackRequest<typeof initState>(builder, MarkAsSoldActionTypes.MARK_AS_SOLD_REQUEST, 'requestStatus', 'error');
});
