import { createAction } from '@reduxjs/toolkit';

const AppAudioConfigActionTypes = {
  TOGGLE_AUTO_PLAY_IN_DETAIL: '@@appAudioConfig/SET_AUTO_PLAY_IN_DETAIL',
} as const;

export const ToggleAutoPlayInDetailAction = createAction<boolean>(AppAudioConfigActionTypes.TOGGLE_AUTO_PLAY_IN_DETAIL);
