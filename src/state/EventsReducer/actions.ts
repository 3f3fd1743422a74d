import type { CategoryEvents } from '@/models/Promotion';
import { requestActions } from '@/state/core/requestActions';
import { actionTypes } from '@/utils/actionTypes';

export const EventsForCategoryTypes = actionTypes('@@EventsForCategory/', [
  'GET_EVENTS_FOR_CATEGORY_REQUEST',
  'GET_EVENTS_FOR_CATEGORY_SUCCESS',
  'GET_EVENTS_FOR_CATEGORY_FAILURE',
]);

export const [EventsForCategoryRequestAction, EventsForCategorySuccessAction, EventsForCategoryFailureAction] =
  requestActions<void, CategoryEvents[] | undefined>(EventsForCategoryTypes.GET_EVENTS_FOR_CATEGORY_REQUEST);
