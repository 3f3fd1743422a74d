import { createReducer } from '@reduxjs/toolkit';

import {
  SetTogglesAction,
  ToggleFailureAction,
  type ToggleKind,
  type ToggleRequest,
  ToggleRequestAction,
  ToggleSuccessAction,
  type ValuesById,
} from './actions';

type ConfirmedValues = { [Kind in ToggleKind]: ValuesById<Kind> };

interface TogglesState extends ConfirmedValues {
  /** Requests in flight, by `toggleKey`. */
  pending: Partial<Record<string, ToggleRequest>>;
  /** The last request of each record whose response was lost, by `toggleKey`. */
  unanswered: Partial<Record<string, ToggleRequest>>;
}

const initState: TogglesState = {
  follow: {},
  threadLike: {},
  threadVote: {},
  threadSave: {},
  threadMute: {},
  commentLike: {},
  commentVote: {},
  favourite: {},
  productVote: {},
  chatNotification: {},
  productCommentVote: {},
  pending: {},
  unanswered: {},
};

export const toggleKey = ({ kind, id }: { kind: ToggleKind; id: number }) => `${kind}/${id}`;

/** What the user follows, likes or has saved, by kind and id. */
export const Toggles = createReducer(initState, builder =>
  builder
    .addCase(ToggleRequestAction, (state, { payload }) => {
      state.pending[toggleKey(payload)] = payload;
    })
    .addCase(ToggleSuccessAction, (state, { payload }) => {
      delete state.pending[toggleKey(payload)];
      delete state.unanswered[toggleKey(payload)];
      if (payload.value === undefined) {
        delete state[payload.kind][payload.id];
      } else {
        state[payload.kind][payload.id] = payload.value;
      }
    })
    .addCase(ToggleFailureAction, (state, { payload: { request, isAnswered } }) => {
      const key = toggleKey(request);
      delete state.pending[key];
      delete state.unanswered[key];
      if (!isAnswered) {
        state.unanswered[key] = request;
      }
    })
    .addCase(SetTogglesAction, (state, { payload: { kind, values } }) => {
      for (const [id, value] of Object.entries(values)) {
        if (value === undefined) {
          delete state[kind][Number(id)];
        } else {
          state[kind][Number(id)] = value;
        }
      }
    }),
);
