import { useCurrentLocale } from '@/hooks/locale/useCurrentLocale';
import { useAppEvent } from '@/hooks/navigation/useAppEvent';
import { refreshFollows } from '@/hooks/people/useFollow';
import { usePagedList } from '@/hooks/requests/usePagedList';
import type { Point } from '@/platform/map/types';
import { getSellersNearMeService } from '@/services/product/productServices';
import type { NearbySeller } from '@/services/product/productTypes';
import { createPagedList } from '@/state/pagedList/createPagedList';
import { AppEvents } from '@/utils/AppEvents';

/** The backend returns all sellers at once, so there is one page and the limit is unused. */
const sellersList = createPagedList<NearbySeller, Point>({
  types: '@@SellersNearMe/',
  limit: 0,
  keyOf: ({ userId }) => String(userId),
  service: ({ lat, lng }) => getSellersNearMeService({ lat, lng }),
});

/** Sellers near the user, reloaded with every load or refresh of the list below them. */
export function useSellersNearMe() {
  const locale = useCurrentLocale();
  const { list, status, refresh } = usePagedList(sellersList);

  const load = () => {
    refresh({ lat: locale?.lat ?? 0, lng: locale?.lng ?? 0 });
    refreshFollows();
  };
  useAppEvent(AppEvents.FOLLOWING_PAGE_ON_PRODUCT_REFRESH, load);

  return { sellers: list, listStatus: status, load };
}
