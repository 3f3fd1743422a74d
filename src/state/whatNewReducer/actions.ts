import { createAction } from '@reduxjs/toolkit';

import { actionTypes } from '@/utils/actionTypes';

import type { WhatNewRecord } from './WhatNewRecord';

const WhatNewActionsTypes = actionTypes('@@whatnew/', ['WHAT_NEW_SET_DATA_LAST']);

export const SetDataLastWhatNewAction = createAction<WhatNewRecord>(WhatNewActionsTypes.WHAT_NEW_SET_DATA_LAST);
