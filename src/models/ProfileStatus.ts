import type { Locale } from './Locale';

/** The user's saved districts and favourite categories; an answer may carry one of them alone. */
export interface ProfileStatus {
  locales?: Locale[];
  likeCateIds?: number[];
}
