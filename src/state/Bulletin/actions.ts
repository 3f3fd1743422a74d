import { createAction } from '@reduxjs/toolkit';

import type { BulletinIndicatorQuery } from '@/services/forum/forumApis';
import { actionTypes } from '@/utils/actionTypes';

const BulletinActionTypes = actionTypes('@@bulletin/', ['BADGE_COUNTER_REQUEST', 'BADGE_COUNTER_SUCCESS']);

export const BadgeCounterRequestAction = createAction<BulletinIndicatorQuery>(
  BulletinActionTypes.BADGE_COUNTER_REQUEST,
);
export const BadgeCounterSuccessAction = createAction<number>(BulletinActionTypes.BADGE_COUNTER_SUCCESS);
