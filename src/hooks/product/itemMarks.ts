import { toVoteMark } from '@/hooks/community/useMarks';
import type { ContentProductDetailModel, ProductDetailModel } from '@/models/products';
import type { LikeMark, ToggleValues, ValuesById } from '@/state/Toggles/actions';
import { syncToggles } from '@/state/Toggles/syncToggles';

type ItemMarks = Pick<ToggleValues, 'favourite' | 'productVote'>;

/** What an item's record says about the user's heart and vote. */
export const markOf = {
  favourite: ({
    isLiked,
    favouriteCount,
  }: Pick<ContentProductDetailModel, 'isLiked' | 'favouriteCount'>): LikeMark => ({
    isLiked: !!isLiked,
    likes: favouriteCount ?? 0,
  }),
  productVote: toVoteMark,
};

const syncMark = <Kind extends keyof ItemMarks, Item extends ProductDetailModel | undefined>(
  kind: Kind,
  response: Promise<Item>,
) =>
  syncToggles(
    kind,
    () => response,
    item => (item ? { [item.product.id]: markOf[kind](item.product) } : {}) as ValuesById<Kind>,
  );

/** Wraps a service that loads an item, so that every screen shows the same heart and vote. */
export const withItemMarks =
  <Args extends unknown[], Item extends ProductDetailModel | undefined>(load: (...args: Args) => Promise<Item>) =>
  async (...args: Args): Promise<Item> => {
    const response = load(...args);
    await Promise.all([syncMark('favourite', response), syncMark('productVote', response)]);
    return response;
  };
