import type { SearchSuggestion } from '@/services/search/searchApis';

import type { Db, Person } from '../../core/db';
import { categoryPath } from '../products/categoryPath';
import { findItems, type ItemFilters } from '../products/findItems';
import { priceOf } from '../products/itemRecord';
import { startsLike, wordsOf } from '../products/text';

import { byFrequency } from './history';

const MAX_PHRASES = 5;
const MAX_CATEGORIES = 2;

/** The area that a search from the person's current district covers. */
function areaOf(db: Db, person?: Person): ItemFilters {
  const current = person?.districts.find(({ isCurrent }) => isCurrent);
  const district = db.districts.find(({ id }) => id === current?.districtId);
  return { lat: district?.lat, lng: district?.lng, toKm: current?.radius };
}

/** Completes the typed words from a name, alone and with the one or two words that follow. */
function phrasesOf(name: string, typed: string[]): string[] {
  return name.split(/[,(]/).flatMap(clause => {
    const words = wordsOf(clause);
    const start = words.findIndex((_, at) => typed.every((word, index) => startsLike(words[at + index] ?? '', word)));
    return start < 0
      ? []
      : [
          ...new Set(
            [0, 1, 2].map(more =>
              words
                .slice(start, start + typed.length + more)
                .join(' ')
                .normalize(),
            ),
          ),
        ];
  });
}

const roundUp = (price: number) => {
  const step = 10 ** Math.floor(Math.log10(price || 1));
  return Math.ceil(price / step) * step;
};

/** Searches that find something near the person; the best one also within a category and under a price. */
export function suggestSearches(db: Db, keyword: string, person?: Person): SearchSuggestion[] {
  const area = areaOf(db, person);
  const typed = wordsOf(keyword);
  const names = typed.length ? findItems(db, area).map(({ name }) => name) : [];
  const phrases = byFrequency(names.flatMap(name => phrasesOf(name, typed))).slice(0, MAX_PHRASES);
  const [best = keyword.trim(), ...others] = phrases;

  const items = typed.length ? findItems(db, { ...area, search: best }) : [];
  const categoryIds = byFrequency(items.map(({ categoryId }) => categoryPath(db.categories, categoryId)?.id));
  const prices = items.map(item => priceOf(db, item)).sort((one, other) => one - other);
  const toPrice = roundUp(prices[Math.floor((prices.length - 1) / 2)] ?? 0);
  const searches: SearchSuggestion[] = [
    ...categoryIds.slice(0, MAX_CATEGORIES).map(categoryId => ({ suggestion: best, categoryId })),
    ...(toPrice && toPrice < prices.at(-1)! ? [{ suggestion: best, toPrice }] : []),
    ...others.map(suggestion => ({
      suggestion,
      categoryId: categoryPath(db.categories, findItems(db, { ...area, search: suggestion })[0]?.categoryId ?? 0)?.id,
    })),
  ];

  return searches.map(search => ({
    ...search,
    correction: search.suggestion.split(' ').slice(0, typed.length).join(' '),
    number: findItems(db, { ...area, search: search.suggestion, catId: search.categoryId, toPrice: search.toPrice })
      .length,
  }));
}
