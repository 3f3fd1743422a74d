/*
 * Turns the words typed so far into complete searches, each with the number of items it would
 * find. Phrases are taken from the names of nearby items and ranked by how often they occur. The
 * most frequent one is offered within up to two categories and under a price, the others once
 * each. All lookups go through findNearby, so the ranking, the categories and the counts refer to
 * the same area.
 */
import type { SearchSuggestion } from '@/services/search/searchApis';

import type { Db, Person } from '../../core/db';
import { categoryPath } from '../products/categoryPath';
import { findItems, type ItemFilters } from '../products/findItems';
import { priceOf } from '../products/itemRecord';
import type { Item } from '../products/records';
import { startsLike, wordsOf } from '../products/text';

import { byFrequency } from './history';

const MAX_PHRASES = 5;
const MAX_CATEGORIES = 2;

/** The area that a search from the person's current district covers. */
function areaOf(db: Db, person?: Person): ItemFilters {
  // Without a person or a current district all three values stay undefined.
  const current = person?.districts.find(({ isCurrent }) => isCurrent);
  const district = db.districts.find(({ id }) => id === current?.districtId);
  return { lat: district?.lat, lng: district?.lng, toKm: current?.radius };
}

/** Completes the typed words from a name, alone and with the one or two words that follow. */
function phrasesOf(name: string, typed: string[]): string[] {
  // Splits at commas and opening brackets, so that a phrase doesn't run from one part of the name
  // into the next.
  return name.split(/[,(]/).flatMap(clause => {
    const words = wordsOf(clause);
    // Finds the first place where the typed words begin consecutive words of the clause, as "dien
    // th" does at "điện thoại".
    const start = words.findIndex((_, at) => typed.every((word, index) => startsLike(words[at + index] ?? '', word)));
    if (start < 0) {
      return [];
    }
    const takeWords = (count: number) => words.slice(start, start + count).join(' ');
    // Two typed words give phrases of two, three and four words. Near the end of a clause the
    // longer ones come out the same, and the set removes the repeats.
    const phrases = [0, 1, 2].map(more => takeWords(typed.length + more).normalize());
    return [...new Set(phrases)];
  });
}

/** A round price that about half of the items stay below, unless none costs more. */
function middlePrice(prices: number[]): number | undefined {
  const sorted = [...prices].sort((one, other) => one - other);
  // The lower of the two middle prices when their count is even: of four, the second.
  const median = sorted[Math.floor((sorted.length - 1) / 2)];
  // Covers an empty list and also a median of 0, which has no usable logarithm.
  if (!median) {
    return undefined;
  }
  // Rounds up to one leading digit: for 340000 the step is 100000 and the result 400000. If the
  // dearest item costs no more than that, the limit would exclude nothing and is dropped.
  const step = 10 ** Math.floor(Math.log10(median));
  const rounded = Math.ceil(median / step) * step;
  return rounded < sorted.at(-1)! ? rounded : undefined;
}

/** Searches that find something near the person; the best one also within a category and under a price. */
export function suggestSearches(db: Db, keyword: string, person?: Person): SearchSuggestion[] {
  const typed = wordsOf(keyword);
  if (!typed.length) {
    return [];
  }
  const area = areaOf(db, person);
  const findNearby = (filters: ItemFilters) => findItems(db, { ...area, ...filters });
  const topCategoryId = (item: Item) => categoryPath(db.categories, item.categoryId)?.id;

  const phrases = byFrequency(findNearby({}).flatMap(({ name }) => phrasesOf(name, typed)));
  // When no name completes the words, the typed text itself is searched for.
  const [best = keyword.trim(), ...others] = phrases.slice(0, MAX_PHRASES);

  const bestItems = findNearby({ search: best });
  const bestCategoryIds = byFrequency(bestItems.map(topCategoryId)).slice(0, MAX_CATEGORIES);
  const toPrice = middlePrice(bestItems.map(item => priceOf(db, item)));

  const searches: SearchSuggestion[] = bestCategoryIds.map(categoryId => ({ suggestion: best, categoryId }));
  if (toPrice) {
    searches.push({ suggestion: best, toPrice });
  }
  for (const suggestion of others) {
    // One item is enough here: its category stands for the phrase, or none if nothing was found.
    const [firstItem] = findNearby({ search: suggestion });
    searches.push({ suggestion, categoryId: firstItem && topCategoryId(firstItem) });
  }

  // Counts with the filters that the suggestion itself carries, so the number fits what the search
  // will show. The correction keeps as many words as were typed: "dien th" with "điện thoại
  // samsung" gives "điện thoại".
  return searches.map(search => ({
    ...search,
    correction: search.suggestion.split(' ').slice(0, typed.length).join(' '),
    number: findNearby({ search: search.suggestion, catId: search.categoryId, toPrice: search.toPrice }).length,
  }));
}
