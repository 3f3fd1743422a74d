import { createAction } from '@reduxjs/toolkit';

interface StartedWrite {
  writeId: number;
  /** Shared by all components that send the same write. */
  key: string;
  /** What is sent, if it is to be seen meanwhile. */
  draft?: unknown;
}

export const WriteStartedAction = createAction<StartedWrite>('@@writes/STARTED');
export const WriteEndedAction = createAction<number>('@@writes/ENDED');

export const SetUnsentAction = createAction<{ form: string; drafts: unknown[] }>('@@writes/SET_UNSENT');
