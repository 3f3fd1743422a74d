import { createReducer } from '@reduxjs/toolkit';

import { SetUnsentAction, WriteEndedAction, WriteStartedAction } from './actions';

interface WritesState {
  /** The key of each write in flight, by its id. */
  running: Partial<Record<number, string>>;
  /** What some of them send, by the same id. */
  drafts: Partial<Record<number, unknown>>;
  /** The drafts that each form couldn't send. */
  unsent: Partial<Record<string, unknown[]>>;
}

const initState: WritesState = { running: {}, drafts: {}, unsent: {} };

/** What the user is sending, and what couldn't be sent. */
export const Writes = createReducer(initState, builder =>
  builder
    .addCase(WriteStartedAction, (state, { payload: { writeId, key, draft } }) => {
      state.running[writeId] = key;
      if (draft) {
        state.drafts[writeId] = draft;
      }
    })
    .addCase(WriteEndedAction, (state, { payload: writeId }) => {
      delete state.running[writeId];
      delete state.drafts[writeId];
    })
    .addCase(SetUnsentAction, (state, { payload: { form, drafts } }) => {
      if (drafts.length) {
        state.unsent[form] = drafts;
      } else {
        delete state.unsent[form];
      }
    }),
);
