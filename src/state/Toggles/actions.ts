import { createAction } from '@reduxjs/toolkit';

/** The type of each kind's value. A like, vote or save adds its kind here and to the reducer's initial state. */
export interface ToggleValues {
  follow: boolean;
}

export type ToggleKind = keyof ToggleValues;

export interface ToggleChange {
  kind: ToggleKind;
  id: number;
  value: ToggleValues[ToggleKind];
}

export interface ToggleRequest extends ToggleChange {
  isOptimistic: boolean;
}

export const ToggleRequestAction = createAction<ToggleRequest>('@@toggles/TOGGLE_REQUEST');
export const ToggleSuccessAction = createAction<ToggleChange>('@@toggles/TOGGLE_SUCCESS');
export const ToggleFailureAction = createAction<ToggleChange>('@@toggles/TOGGLE_FAILURE');

/** Stores a value that the backend has just reported. */
export const SetToggleAction = createAction<ToggleChange>('@@toggles/SET_TOGGLE');
