export interface Position {
  coords: { latitude: number; longitude: number };
}

export interface PositionOptions {
  /** In ms. */
  timeout: number;
  /** Maximum age of a cached position, in ms. */
  maximumAge: number;
}

export const POSITION_DENIED = 1;
export const POSITION_TIMED_OUT = 3;

/** Uses the same codes as the browser's `GeolocationPositionError`. */
export class PositionError extends Error {
  constructor(readonly code: number) {
    super(code === POSITION_DENIED ? 'Access to the position was refused' : 'The position took too long');
  }
}
