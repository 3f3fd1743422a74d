import { createAction } from '@reduxjs/toolkit';

import type { VoteValue } from '@/models/ForumThread';

export interface LikeMark {
  isLiked: boolean;
  likes: number;
}

export interface VoteMark {
  vote: VoteValue;
  votes: number;
}

/** The type of each kind's value. A like, vote or save adds its kind here and to the reducer's initial state. */
export interface ToggleValues {
  follow: boolean;
  threadLike: LikeMark;
  threadVote: VoteMark;
  threadSave: boolean;
  threadMute: boolean;
  commentLike: LikeMark;
  commentVote: VoteMark;
  favourite: LikeMark;
  productVote: VoteMark;
  chatNotification: boolean;
  productCommentVote: VoteMark;
}

export type ToggleKind = keyof ToggleValues;

export type ValuesById<Kind extends ToggleKind> = Partial<Record<number, ToggleValues[Kind]>>;

interface ToggleChange {
  kind: ToggleKind;
  id: number;
  value: ToggleValues[ToggleKind];
}

/** Without a value, the record's own value counts again. */
export type ToggleOutcome = Omit<ToggleChange, 'value'> & Partial<Pick<ToggleChange, 'value'>>;

export interface ToggleRequest extends ToggleChange {
  isOptimistic: boolean;
}

export const ToggleRequestAction = createAction<ToggleRequest>('@@toggles/TOGGLE_REQUEST');
export const ToggleSuccessAction = createAction<ToggleOutcome>('@@toggles/TOGGLE_SUCCESS');
export const ToggleFailureAction = createAction<{
  request: ToggleRequest;
  /** False if the backend may have carried the call out. */
  isAnswered: boolean;
}>('@@toggles/TOGGLE_FAILURE');

/** Stores values that the backend has just reported; `undefined` removes one. Dispatched by `syncToggles`. */
export const SetTogglesAction = createAction<{ kind: ToggleKind; values: ValuesById<ToggleKind> }>(
  '@@toggles/SET_TOGGLES',
);
