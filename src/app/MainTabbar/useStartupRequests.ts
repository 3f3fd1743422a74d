import { useDispatch, useSelector } from 'react-redux';

import { checkAndShowWhatNew } from '@/flows/whatNew/whatNew';
import { useOnceEffect } from '@/hooks/lifecycle/useOnceEffect';
import { useCurrentDistance } from '@/hooks/locale/useCurrentDistance';
import { useCurrentLocale } from '@/hooks/locale/useCurrentLocale';
import { runAfterInteractions } from '@/platform/interactions/interactions';
import { AppConfigRequestAction } from '@/state/AppConfigReducer/actions';
import { BadgeCounterRequestAction } from '@/state/Bulletin/actions';
import { FilterModalRequestAction } from '@/state/FilterModalState/actions';
import { GetPromotionRequestAction } from '@/state/promotion/actions';
import { homepageTourguideSelector } from '@/state/selectors';
import { RatingGetUnrateProductSoldToBuyerAction } from '@/state/SellerRatingBuyerState/actions';

/** Sends the startup requests once. For a new user they wait until the home tour has finished. */
export function useStartupRequests(): void {
  const dispatch = useDispatch();
  const tour = useSelector(homepageTourguideSelector.selector, homepageTourguideSelector.equalityFn);
  const { lat, lng } = useCurrentLocale() ?? {};
  const radius = useCurrentDistance();

  const sendRequests = () => {
    dispatch(RatingGetUnrateProductSoldToBuyerAction());
    dispatch(GetPromotionRequestAction());
    dispatch(FilterModalRequestAction());
    dispatch(AppConfigRequestAction());
    checkAndShowWhatNew();
    if (lat && lng) {
      dispatch(BadgeCounterRequestAction({ lat, lng, type: 'BY_LOCATION', radius }));
    }
  };

  useOnceEffect(() => runAfterInteractions(sendRequests), tour === 'FINISHED');
}
