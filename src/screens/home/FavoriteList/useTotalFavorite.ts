import { useState } from 'react';

import { getFavoriteProductNumberService } from '@/services/product/productServices';
import { newestOnly } from '@/utils/newestOnly';

/** The number of favourites: undefined until loaded, and unchanged when a request fails. */
export function useTotalFavorite() {
  const [totalFavorite, setTotalFavorite] = useState<number>();
  const [fetchTotal] = useState(() => {
    const getNumber = newestOnly(getFavoriteProductNumberService);
    return () =>
      void getNumber().then(
        response => response?.responseCode === 200 && setTotalFavorite(response.data ?? 0),
        () => {},
      );
  });
  return { totalFavorite, fetchTotal };
}
