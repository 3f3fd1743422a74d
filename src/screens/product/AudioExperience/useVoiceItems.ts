import { useCallback, useEffect, useRef, useState } from 'react';

import { useCurrentDistance } from '@/hooks/locale/useCurrentDistance';
import { useCurrentLocale } from '@/hooks/locale/useCurrentLocale';
import { withItemMarks } from '@/hooks/product/itemMarks';
import type { ApiError } from '@/models/ApiError';
import { completeDetail, type ProductDetailModel } from '@/models/products';
import { useLatestCallback } from '@/platform/react/useLatestCallback';
import { getNextAudioDetailService } from '@/services/product/productServices';

const fetchNext = withItemMarks(async (query: Parameters<typeof getNextAudioDetailService>[0]) => {
  const { data } = await getNextAudioDetailService(query);
  return data?.product ? completeDetail(data) : undefined;
});

/** The feed's items, which the backend hands out one at a time. `items` is undefined until the first answer. */
export function useVoiceItems() {
  const { lat, lng } = useCurrentLocale() ?? {};
  const distance = useCurrentDistance();
  const [items, setItems] = useState<ProductDetailModel[]>();
  const [error, setError] = useState<ApiError>();
  /** The items whose successor has arrived or is on its way. */
  const askedIds = useRef(new Set<number | undefined>());

  /** Adds the item that follows another, or the first one. */
  const fetchAfter = useLatestCallback(async (productId?: number) => {
    if (askedIds.current.has(productId)) {
      return;
    }
    askedIds.current.add(productId);
    setError(undefined);
    try {
      const next = await fetchNext({ productId, lat, lng, distance, audio: true });
      setItems((before = []) => (next ? [...before, next] : before));
      if (!next) {
        // There may be another item by the time that the user asks again.
        askedIds.current.delete(productId);
      }
    } catch (failure) {
      setError(failure as ApiError);
      askedIds.current.delete(productId);
    }
  });

  useEffect(() => {
    fetchAfter();
  }, [fetchAfter]);

  return {
    items,
    /** Why the first item, or the one after the last, is missing. */
    error,
    retry: () => fetchAfter(items?.at(-1)?.product.id),
    askForNext: useCallback((productId: number) => void (productId && fetchAfter(productId)), [fetchAfter]),
  };
}
