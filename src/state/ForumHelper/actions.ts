import { createAction } from '@reduxjs/toolkit';

import { actionTypes } from '@/utils/actionTypes';

const ForumHelperActionTypes = actionTypes('@@tourguide/', ['SET_FORUM_HELPER']);

/** The user has closed the notice, whatever the payload. */
export const ForumHelperSetCommentAction = createAction<boolean>(ForumHelperActionTypes.SET_FORUM_HELPER);
