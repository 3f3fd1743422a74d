import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { useSelector } from 'react-redux';

import { useTourGuide } from '@/components/tour/TourGuide';
import { guidePostSelector, homepageTourguideSelector } from '@/state/selectors';
import { logEvent } from '@/utils/analytics';

/** Gives the tour's targets time to render. */
const START_DELAY_MS = 450;

/** Starts the tour the first time a new user sees the feed. */
export function useHomeTour(hasFeed: boolean): void {
  const tour = useTourGuide();
  const isFocused = useIsFocused();
  const guidePost = useSelector(guidePostSelector.selector, guidePostSelector.equalityFn);
  const hasToured = useSelector(homepageTourguideSelector.selector, homepageTourguideSelector.equalityFn);
  const isDue = hasFeed && isFocused && guidePost && !hasToured;

  useEffect(() => {
    if (!isDue) {
      return;
    }
    const timer = setTimeout(() => {
      if (tour.canStart()) {
        logEvent({ name: 'home_tourguide_started' });
        tour.start();
      }
    }, START_DELAY_MS);
    return () => {
      clearTimeout(timer);
      // A link can open another screen under the tour, which starts again when the user returns.
      tour.stop();
    };
  }, [isDue, tour]);
}
