import { createAction } from '@reduxjs/toolkit';

export const FilterModalRequestAction = createAction('@@filterModal/FILTER_MODAL_REQUEST');
