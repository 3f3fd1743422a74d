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

/** Asks once for what a start needs. A newcomer is left alone until his tour of the home screen is over. */
export function useStartRequests(): void {
  const dispatch = useDispatch();
  const tour = useSelector(homepageTourguideSelector.selector, homepageTourguideSelector.equalityFn);
  const { lat, lng } = useCurrentLocale() ?? {};
  const radius = useCurrentDistance();

  const ask = () => {
    dispatch(RatingGetUnrateProductSoldToBuyerAction());
    dispatch(GetPromotionRequestAction());
    dispatch(FilterModalRequestAction());
    dispatch(AppConfigRequestAction());
    checkAndShowWhatNew();
    if (lat && lng) {
      dispatch(BadgeCounterRequestAction({ lat, lng, type: 'BY_LOCATION', radius }));
    }
  };

  useOnceEffect(() => runAfterInteractions(ask), tour === 'FINISHED');
}
