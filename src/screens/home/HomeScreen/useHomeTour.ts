import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { useSelector } from 'react-redux';

import { useTourGuide } from '@/components/tour/TourGuide';
import { guidePostSelector, homepageTourguideSelector } from '@/state/selectors';
import { logEvent } from '@/utils/analytics';

/** How long the places that the tour points at take to be there, in ms. */
const SETTLED = 450;

/** Shows a newcomer around, when he first looks at the feed. */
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
    }, SETTLED);
    return () => clearTimeout(timer);
  }, [isDue, tour]);
}
