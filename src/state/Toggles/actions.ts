import { createAction } from '@reduxjs/toolkit';

/** The type of each kind's value. A like, vote or save adds its kind here and to the reducer's initial state. */
export interface ToggleValues {
  follow: boolean;
}

export type ToggleKind = keyof ToggleValues;

export type ValuesById<Kind extends ToggleKind> = Partial<Record<number, ToggleValues[Kind]>>;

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

/** Stores values that the backend has just reported; `undefined` removes one. Dispatched by `syncToggles`. */
export const SetTogglesAction = createAction<{ kind: ToggleKind; values: ValuesById<ToggleKind> }>(
  '@@toggles/SET_TOGGLES',
);
