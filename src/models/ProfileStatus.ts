import type { Locale } from './Locale';

/** The user's saved districts and favourite categories. A response may contain only one of them. */
export interface ProfileStatus {
  locales?: Locale[];
  likeCateIds?: number[];
}
