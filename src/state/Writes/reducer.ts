import { createReducer } from '@reduxjs/toolkit';

import { type RunningWrite, SetUnsentAction, WriteEndedAction, WriteStartedAction } from './actions';

interface WritesState {
  /** The writes in flight, by their ids. */
  running: Partial<Record<number, RunningWrite>>;
  /** The drafts that each form couldn't send. */
  unsent: Partial<Record<string, unknown[]>>;
}

const initState: WritesState = { running: {}, unsent: {} };

/** What the user is sending, and what couldn't be sent. */
export const Writes = createReducer(initState, builder =>
  builder
    .addCase(WriteStartedAction, (state, { payload: { writeId, ...write } }) => {
      state.running[writeId] = write;
    })
    .addCase(WriteEndedAction, (state, { payload: writeId }) => {
      delete state.running[writeId];
    })
    .addCase(SetUnsentAction, (state, { payload: { form, drafts } }) => {
      if (drafts.length) {
        state.unsent[form] = drafts;
      } else {
        delete state.unsent[form];
      }
    }),
);
