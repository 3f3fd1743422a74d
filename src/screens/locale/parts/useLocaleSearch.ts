import { useEffect, useState } from 'react';

import { useFetchListingApi } from '@/hooks/requests/useFetchListingApi';
import type { Point } from '@/platform/map/types';
import { useEffectEvent } from '@/platform/react/useEffectEvent';
import { type LocalesQuery } from '@/services/duskleaf/locale/localeApis';
import { getLocaleAroundService } from '@/services/duskleaf/locale/localeServices';
import { newestOnly } from '@/utils/newestOnly';
import { showToastEx } from '@/utils/showToastEx';

interface Search {
  keyword?: string;
  /** The nearest to it come first. */
  location?: Point;
  /** Nothing is asked for meanwhile. */
  isResting?: boolean;
}

const PAGE = 30;
const SEARCH_DELAY = 500;

export type LocaleSearch = ReturnType<typeof useLocaleSearch>;

/** Searches the districts once the typing has stopped, page by page; only the newest answer counts. */
export function useLocaleSearch({ keyword, location, isResting }: Search) {
  const [service] = useState(() => newestOnly(getLocaleAroundService));
  const { list, pageable, loading = true, emptyData, error, excute } = useFetchListingApi(service);
  const [asked, setAsked] = useState<LocalesQuery>();
  const isPaging = !!asked?.offset;

  const ask = (query: LocalesQuery) => {
    setAsked(query);
    excute(query);
  };
  const search = () => ask({ limit: PAGE, offset: 0, ...(keyword ? { keyword } : {}), ...location });
  const searchLater = useEffectEvent(search);
  useEffect(() => {
    if (!isResting) {
      const timer = setTimeout(() => searchLater(), SEARCH_DELAY);
      return () => clearTimeout(timer);
    }
  }, [isResting, keyword, location?.lat, location?.lng]);

  const tellFailure = useEffectEvent(() => isPaging && showToastEx(error?.message));
  useEffect(() => {
    if (error) {
      tellFailure();
    }
  }, [error]);

  // The rows of an older search must not pass for the answer to a failed one.
  const rows = error && !isPaging ? undefined : list;

  const loadMore = () => {
    if (rows?.length && pageable && !pageable.last && !loading) {
      // The field may hold another text by now: a page goes on with the search that the rows came from.
      ask({ ...asked, limit: pageable.limit, offset: rows.length });
    }
  };

  return { rows, loading, isPaging, isEmpty: !!emptyData && !loading, error, search, loadMore };
}
