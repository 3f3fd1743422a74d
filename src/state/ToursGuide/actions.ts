import { createAction } from '@reduxjs/toolkit';

import { actionTypes } from '@/utils/actionTypes';

const ToursGuideActionTypes = actionTypes('@@tourguide/', ['SET_HOMEPAGE_TOUR_GUIDE']);

export const SetTourGuideAction = createAction<'FINISHED'>(ToursGuideActionTypes.SET_HOMEPAGE_TOUR_GUIDE);
