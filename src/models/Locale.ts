/** A district to trade in, as the backend sends it. */
export interface Locale {
  id?: number;
  shortName: string;
  /** The user's own name for it, at most 12 characters. */
  aliasName?: string;
  lat: number;
  lng: number;
  /** The search radius, in km. */
  radius?: number;
  isVerified?: boolean;
  isCurrent?: boolean;
  isOpened?: boolean;
  /** The user has asked for it to be opened. */
  isRequested?: boolean;
}

export type UsingLocaleMode = 'CURRENT_LOCALE' | 'SAVED_LOCALE';

export const DEFAULT_DISTANCE = 10;
