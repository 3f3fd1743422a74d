import { createReducer } from '@reduxjs/toolkit';

import type { CategoryEvents } from '@/models/Promotion';
import type { RequestStatus } from '@/models/RequestStatus';
import { trackRequest } from '@/state/core/requestActions';

import { EventsForCategorySuccessAction, EventsForCategoryTypes } from './actions';

interface EventsState {
  reponseEvents: CategoryEvents[];
  status?: RequestStatus;
}

const initState: EventsState = { reponseEvents: [] };

/** The promotional events last loaded by the home banner. */
export const EventsReducer = createReducer(initState, builder => {
  builder.addCase(EventsForCategorySuccessAction, (state, { payload }) => {
    state.reponseEvents = payload ?? [];
  });
  trackRequest(builder, EventsForCategoryTypes.GET_EVENTS_FOR_CATEGORY_REQUEST, 'status');
});
