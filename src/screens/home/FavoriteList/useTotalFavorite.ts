import { useState } from 'react';

import { getFavoriteProductNumberService } from '@/services/product/productServices';
import { newestOnly } from '@/utils/newestOnly';

/** How many favourites the user has: unknown until the backend has told, and as it was when a count fails. */
export function useTotalFavorite() {
  const [totalFavorite, setTotalFavorite] = useState<number>();
  const [count] = useState(() => {
    const getNumber = newestOnly(getFavoriteProductNumberService);
    return () =>
      void getNumber().then(
        answer => answer?.responseCode === 200 && setTotalFavorite(answer.data ?? 0),
        () => {},
      );
  });
  return { totalFavorite, count };
}
