/*
 * Remembers what people searched for and derives two lists from it: a person's own latest
 * keywords, and those popular with several people. Both rely on rememberSearch storing a keyword
 * once per person, newest last.
 */
import type { Db, Person } from '../../core/db';

const MAX_KEYWORDS = 10;
/** What only one person searched for stays private. */
const MIN_SEARCHERS = 2;

export function rememberSearch(db: Db, { id: personId }: Person, typed: string): void {
  // Makes equal searches look equal: " Ghế  mây" becomes "ghế mây".
  const keyword = typed.normalize().trim().replace(/\s+/g, ' ').toLowerCase();
  if (keyword) {
    // Taking the old entry out and appending it again makes a repeated search the newest.
    const others = db.pastSearches.filter(past => past.personId !== personId || past.keyword !== keyword);
    db.pastSearches = [...others, { personId, keyword }];
  }
}

/**
 * Without a person no entry matches, so the list is empty.
 */
export const recentKeywords = (db: Db, person?: Person) =>
  db.pastSearches
    .flatMap(({ personId, keyword }) => (personId === person?.id ? keyword : []))
    .reverse()
    .slice(0, MAX_KEYWORDS);

export const hotKeywords = (db: Db) =>
  byFrequency(
    db.pastSearches.map(({ keyword }) => keyword),
    MIN_SEARCHERS,
  ).slice(0, MAX_KEYWORDS);

/** The distinct values that occur at least `atLeast` times, the most frequent first. */
export function byFrequency<Value>(values: Value[], atLeast = 1): Value[] {
  // A Map keeps insertion order and the sort is stable, so equally frequent values stay in order
  // of appearance.
  const counts = new Map<Value, number>();
  values.forEach(value => counts.set(value, (counts.get(value) ?? 0) + 1));
  return [...counts]
    .filter(([, count]) => count >= atLeast)
    .sort(([, one], [, other]) => other - one)
    .map(([value]) => value);
}
