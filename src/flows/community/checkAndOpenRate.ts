import { getTolvoKramaService } from '@/services/reward/rewardServices';
import { SetTolvoKarmaPointAction, SetTolvoKarmaPointCatchAction } from '@/state/RateApp/actions';
import { sessionIdSelector } from '@/state/selectors';
import { store } from '@/state/store';
import { NavigationServices } from '@/utils/NavigationServices';

const OPENING_DELAY_MS = 350;

const currentSession = () => sessionIdSelector.selector(store.getState());

/**
 * Opens the review sheet for a user whose karma has grown enough since it last opened this way. It decides on the stored
 * karma, so a call's own answer only counts at the next call.
 */
export function checkAndOpenRate(): void {
  const {
    tolvoKarmaPoint: karma,
    tolvoKarmaPointCatch: karmaAtLastPrompt,
    tolvoKarmaNeedShow: neededGrowth,
    threadRatingStatus: isHeldBack,
  } = store.getState().RateApp;

  const session = currentSession();
  getTolvoKramaService().then(
    ({ data }) => data?.point && session === currentSession() && store.dispatch(SetTolvoKarmaPointAction(data.point)),
    () => undefined,
  );

  if (!isHeldBack && karma !== undefined && karma - karmaAtLastPrompt > neededGrowth) {
    setTimeout(() => {
      store.dispatch(SetTolvoKarmaPointCatchAction(karma));
      NavigationServices.navigate('OnboardReviewApp');
    }, OPENING_DELAY_MS);
  }
}
