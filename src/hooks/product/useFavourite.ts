/*
 * Joins an item's record to a toggle that waits for the response: the record gives the first heart
 * and count, a press sends the change, and a fresh load of the item can tell what the backend
 * holds.
 */
import { useToggle } from '@/hooks/requests/useToggle';
import type { ContentProductDetailModel } from '@/models/products';
import { loadProduct } from '@/services/product/loadProduct';
import { didUserLikeProductService } from '@/services/product/productServices';
import { toastReason } from '@/utils/toastReason';

import { markOf } from './itemMarks';

type Marked = Pick<ContentProductDetailModel, 'id' | 'isLiked' | 'favouriteCount'>;

/** An item's heart. It changes only after the response. */
export function useFavourite(product: Marked, onChanged?: (isFavourite: boolean) => void) {
  const { id } = product;
  const { value, loading, change } = useToggle({
    kind: 'favourite',
    id,
    initial: markOf.favourite(product),
    optimistic: false,
    // The request names only the item, not the wanted state.
    send: () => didUserLikeProductService({ productId: id }),
    load: async () => markOf.favourite(await loadProduct(id)),
    onSuccess: ({ isLiked }) => onChanged?.(isLiked),
    showFailure: toastReason,
  });
  const { isLiked, likes } = value;
  return {
    isFavourite: isLiked,
    favouriteCount: likes,
    loading,
    // The count moves with the heart: from 4, a like gives 5 and an unlike gives 3. The floor
    // matters for a liked item whose count is 0 or absent, which would otherwise show -1.
    onFavouritePress: () => void change({ isLiked: !isLiked, likes: Math.max(likes + (isLiked ? -1 : 1), 0) }),
  };
}
