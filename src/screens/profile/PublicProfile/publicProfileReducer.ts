/*
 * Reduces the events of one profile screen to a single state object. A load raises firstLoading,
 * and its answer lowers it with SUCCESS or FAILURE. The presence event touches nothing but the
 * last-online text of the profile already held.
 */
import { createAction, createReducer } from '@reduxjs/toolkit';

import type { ApiError } from '@/models/ApiError';
import type { PublicProfile } from '@/models/PublicProfile';
import type { RequestStatus } from '@/models/RequestStatus';
import { actionTypes } from '@/utils/actionTypes';

const PublicProfileTypes = actionTypes('@@PublicProfile/', [
  'PUBLIC_PROFILE_FIRST_LOAD',
  'PUBLIC_PROFILE_REQUEST',
  'PUBLIC_PROFILE_SUCCESS',
  'PUBLIC_PROFILE_FAILURE',
  'PUBLIC_PROFILE_GET_CURRENT_USER_ONLINE_EVENT',
]);

const T = PublicProfileTypes;

export const FirstLoadAction = createAction(T.PUBLIC_PROFILE_FIRST_LOAD);
export const ProfileSuccessAction = createAction<PublicProfile | undefined>(T.PUBLIC_PROFILE_SUCCESS);
export const ProfileFailureAction = createAction<ApiError>(T.PUBLIC_PROFILE_FAILURE);
export const CameOnlineAction = createAction(T.PUBLIC_PROFILE_GET_CURRENT_USER_ONLINE_EVENT);

interface PublicProfileState {
  firstLoading: boolean;
  publicProfileRequestStatus?: RequestStatus;
  /** Its id is 0 until it has loaded. */
  profileDetail: PublicProfile;
  error?: ApiError;
}

/**
 * Id 0 stands for no profile yet, so profileDetail can be read before the first answer.
 */
export const initState: PublicProfileState = { firstLoading: false, profileDetail: { id: 0 } };

/**
 * A success builds the state afresh, which drops an old error, and an answer without a payload
 * keeps the earlier profile. A failure spreads the old state, so a profile that loaded before
 * stays readable beside the error.
 */
export const publicProfileReducer = createReducer(initState, builder =>
  builder
    .addCase(FirstLoadAction, state => ({ ...state, firstLoading: true, error: undefined }))
    .addCase(ProfileSuccessAction, ({ profileDetail }, { payload }) => ({
      firstLoading: false,
      publicProfileRequestStatus: 'SUCCESS',
      profileDetail: payload ?? profileDetail,
    }))
    .addCase(ProfileFailureAction, (state, { payload }) => ({
      ...state,
      firstLoading: false,
      publicProfileRequestStatus: 'FAILURE',
      error: payload,
    }))
    .addCase(CameOnlineAction, state => {
      // Immer hands this case a draft, so the assignment yields a new state and leaves initState
      // unchanged.
      state.profileDetail.lastOnline = 'Đang hoạt động';
    }),
);
