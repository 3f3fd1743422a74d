/*
 * Turns a keyword and a location into a paged list of districts. A change to either restarts a
 * timer, and when it runs out the list is loaded; `search` skips that wait.
 */
import { useEffect } from 'react';

import { usePagedList } from '@/hooks/requests/usePagedList';
import type { Locale } from '@/models/Locale';
import type { Point } from '@/platform/map/types';
import { useEffectEvent } from '@/platform/react/useEffectEvent';
import { type LocalesQuery } from '@/services/duskleaf/locale/localeApis';
import { getLocaleAroundService } from '@/services/duskleaf/locale/localeServices';
import { createPagedList } from '@/state/pagedList/createPagedList';
import type { Paging } from '@/state/pagedList/pagedListOptions';
import { toastReason } from '@/utils/toastReason';

interface Search {
  keyword?: string;
  /** Results are sorted by distance from here. */
  location?: Point;
  /** No search starts while this is set. */
  isPaused?: boolean;
}

const SEARCH_DEBOUNCE_MS = 500;

const localeList = createPagedList<Locale, Omit<LocalesQuery, keyof Paging>>({
  types: '@@LocaleSearch/',
  limit: 30,
  keyOf: ({ id }) => String(id),
  service: getLocaleAroundService,
});

export type LocaleSearch = ReturnType<typeof useLocaleSearch>;

/** Debounced district search. */
export function useLocaleSearch({ keyword, location, isPaused }: Search) {
  const locales = usePagedList(localeList);
  const { list, error, load } = locales;

  // An empty keyword is left out of the query, and a missing location adds nothing. With "Quận"
  // and a point, the query holds `keyword`, `lat` and `lng`.
  const search = () => load({ ...(keyword ? { keyword } : {}), ...location });
  const searchLater = useEffectEvent(search);
  useEffect(() => {
    if (!isPaused) {
      const timer = setTimeout(() => searchLater(), SEARCH_DEBOUNCE_MS);
      // Typing "q" and then "qu" within 500 ms cancels the first timer, so one search starts.
      return () => clearTimeout(timer);
    }
  }, [isPaused, keyword, location?.lat, location?.lng]);

  // With rows on screen the error becomes a toast; with 0 rows it is left to the list's error
  // view.
  const nextPageError = list.length ? error : undefined;
  useEffect(() => {
    if (nextPageError) {
      toastReason(nextPageError);
    }
  }, [nextPageError]);

  return {
    ...locales,
    search,
    // A failed page has no button here: scrolling to the end again retries it.
    loadMore: () => void (list.length && locales.retry()),
  };
}
