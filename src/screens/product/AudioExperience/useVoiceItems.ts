import { useCallback, useEffect, useRef, useState } from 'react';

import { useCurrentDistance } from '@/hooks/locale/useCurrentDistance';
import { useCurrentLocale } from '@/hooks/locale/useCurrentLocale';
import { withFavourite } from '@/hooks/product/useFavourite';
import { completeDetail, type ContentProductDetailModel, type ProductDetailModel } from '@/models/products';
import { useLatestCallback } from '@/platform/react/useLatestCallback';
import { getNextAudioDetailService } from '@/services/product/productServices';

const fetchNext = withFavourite(async (query: Parameters<typeof getNextAudioDetailService>[0]) => {
  const response = await getNextAudioDetailService(query).catch(() => null);
  const item = response?.data;
  return item?.product ? completeDetail(item) : undefined;
});

/** The feed's items, which the backend hands out one at a time. `items` is undefined until the first answer. */
export function useVoiceItems() {
  const { lat, lng } = useCurrentLocale() ?? {};
  const distance = useCurrentDistance();
  const [items, setItems] = useState<ProductDetailModel[]>();
  /** The items whose successor has arrived or is on its way. */
  const askedIds = useRef(new Set<number>());

  const fetchItem = useLatestCallback((productId?: number) =>
    fetchNext({ productId, lat, lng, distance, audio: true }),
  );

  useEffect(() => {
    fetchItem().then(item => setItems(item ? [item] : []));
  }, [fetchItem]);

  const askForNext = useLatestCallback(async (productId: number) => {
    if (!productId || askedIds.current.has(productId)) {
      return;
    }
    askedIds.current.add(productId);
    const next = await fetchItem(productId);
    if (next) {
      setItems((before = []) => [...before, next]);
    } else {
      askedIds.current.delete(productId);
    }
  });

  const updateProduct = useCallback((productId: number, fields: Partial<ContentProductDetailModel>) => {
    const update = (item: ProductDetailModel) =>
      item.product.id === productId ? { ...item, product: { ...item.product, ...fields } } : item;
    setItems(before => before?.map(update));
  }, []);

  return { items, askForNext, updateProduct };
}
