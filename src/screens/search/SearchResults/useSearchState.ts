import { useState } from 'react';
import { useSelector } from 'react-redux';

import { useCurrentDistance } from '@/hooks/locale/useCurrentDistance';
import type { ProductFilter } from '@/models/ProductFilter';
import type { SearchResultsParams } from '@/models/routes/search';
import { categoriesSelector } from '@/state/selectors';

import { filterFromParams } from './searchFilter';

interface SearchState {
  params?: SearchResultsParams;
  /** Counts how often the screen has been given parameters. */
  visit: number;
  keyword?: string;
  /** Missing until there is something to search for. */
  filter?: ProductFilter;
  isTyping: boolean;
}

/** The keyword and the filter. Both are built again when a link or a hashtag returns here with new parameters. */
export function useSearchState(params: SearchResultsParams) {
  const categories = useSelector(categoriesSelector.selector, categoriesSelector.equalityFn);
  const radiusKm = useCurrentDistance();

  function withParams(held: SearchState): SearchState {
    const next = { ...held, params, visit: held.visit + 1, isTyping: params.comeFrom === 'HOME_SEARCH' };
    if (next.isTyping || !Object.keys(params).length) {
      return next;
    }
    const filter = filterFromParams(params, { categories, radiusKm });
    return { ...next, keyword: params.keySearch, filter };
  }

  const [state, setState] = useState(() => withParams({ visit: 0, isTyping: false }));
  if (state.params !== params) {
    setState(withParams(state));
  }

  return {
    ...state,
    radiusKm,
    startTyping: () => setState(held => ({ ...held, isTyping: true })),
    endTyping: () => setState(held => ({ ...held, isTyping: false, keyword: '' })),
    setFilter: (filter: ProductFilter) => setState(held => ({ ...held, filter })),
    changeFilter: (change: ProductFilter) =>
      setState(held => {
        const filter = held.filter ?? filterFromParams({}, { categories, radiusKm });
        return { ...held, filter: { ...filter, ...change } };
      }),
  };
}
