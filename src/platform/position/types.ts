export interface Position {
  coords: { latitude: number; longitude: number };
}

export interface PositionOptions {
  /** How long to wait for it, in ms. */
  timeout: number;
  /** How old an earlier one may be, in ms. */
  maximumAge: number;
}

export const POSITION_REFUSED = 1;
export const POSITION_TIMED_OUT = 3;

/** Why there is no position, with the codes of the browser's own errors. */
export class PositionError extends Error {
  constructor(readonly code: number) {
    super(code === POSITION_REFUSED ? 'Access to the position was refused' : 'The position took too long');
  }
}
