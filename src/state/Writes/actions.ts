import { createAction } from '@reduxjs/toolkit';

export interface RunningWrite {
  /** Shared by all components that send the same write. */
  key: string;
  /** What it sends, if the user has written that. */
  draft?: unknown;
}

export const WriteStartedAction = createAction<RunningWrite & { writeId: number }>('@@writes/STARTED');
export const WriteEndedAction = createAction<number>('@@writes/ENDED');

export const SetUnsentAction = createAction<{ form: string; drafts: unknown[] }>('@@writes/SET_UNSENT');
