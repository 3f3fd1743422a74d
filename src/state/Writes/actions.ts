import { createAction } from '@reduxjs/toolkit';

/** The key is shared by all components that send the same write. */
export const WriteStartedAction = createAction<{ writeId: number; key: string }>('@@writes/STARTED');
export const WriteEndedAction = createAction<number>('@@writes/ENDED');

export const SetUnsentAction = createAction<{ form: string; drafts: unknown[] }>('@@writes/SET_UNSENT');
