import type { RootState } from '../store';

export const getMyProfileState = (state: RootState) => state.MyProfile;
