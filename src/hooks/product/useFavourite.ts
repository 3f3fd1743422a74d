import { useToggle } from '@/hooks/requests/useToggle';
import type { ContentProductDetailModel, ProductDetailModel } from '@/models/products';
import { loadProduct } from '@/services/product/loadProduct';
import { didUserLikeProductService } from '@/services/product/productServices';
import type { LikeMark } from '@/state/Toggles/actions';
import { syncToggles } from '@/state/Toggles/syncToggles';
import { toastReason } from '@/utils/toastReason';

type Marked = Pick<ContentProductDetailModel, 'id' | 'isLiked' | 'favouriteCount'>;

const markOf = ({ isLiked, favouriteCount }: Marked): LikeMark => ({ isLiked: !!isLiked, likes: favouriteCount ?? 0 });

/** Wraps a service that loads an item, so that every screen shows whether it is a favourite. */
export const withFavourite =
  <Args extends unknown[], Item extends ProductDetailModel | undefined>(load: (...args: Args) => Promise<Item>) =>
  (...args: Args) =>
    syncToggles(
      'favourite',
      () => load(...args),
      item => (item ? { [item.product.id]: markOf(item.product) } : {}),
    );

/** An item's heart. It changes only after the response. */
export function useFavourite(product: Marked, onChanged?: (isFavourite: boolean) => void) {
  const { id } = product;
  const { value, loading, change } = useToggle({
    kind: 'favourite',
    id,
    initial: markOf(product),
    optimistic: false,
    send: () => didUserLikeProductService({ productId: id }),
    load: async () => markOf(await loadProduct(id)),
    onSuccess: ({ isLiked }) => onChanged?.(isLiked),
    showFailure: toastReason,
  });
  const { isLiked, likes } = value;
  return {
    isFavourite: isLiked,
    favouriteCount: likes,
    loading,
    onFavouritePress: () => void change({ isLiked: !isLiked, likes: Math.max(likes + (isLiked ? -1 : 1), 0) }),
  };
}
