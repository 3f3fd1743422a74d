import { useDispatch, useSelector } from 'react-redux';

import { useCurrentDistance } from '@/hooks/useCurrentDistance';
import { useCurrentLocale } from '@/hooks/useCurrentLocale';
import { useOnceEffect } from '@/hooks/useOnceEffect';
import { runAfterInteractions } from '@/platform/interactions/interactions';
import { checkAndShowWhatNew } from '@/services/whatNew/whatNew';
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
