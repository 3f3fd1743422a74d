import { call, put, select } from 'typed-redux-saga';

import { getBannerHomeService } from '@/services/bannerHome/bannerHomeServices';
import { latest } from '@/state/core/watch';

import { AppConfigRequestAction } from '../AppConfigReducer/actions';
import { EventsForCategorySuccessAction } from '../EventsReducer/actions';
import { FilterModalRequestAction } from '../FilterModalState/actions';
import { ProfileRequestAction, ProfileStatusRequestAction } from '../MyProfile/actions';
import { appTokenSelector } from '../selectors';

import { RenderFailedAction } from './actions';
import { crashFlag } from './crashFlag';

/** Reloads the data that is fetched only at launch, so that the error view's retry doesn't render the same data. */
function* reloadLaunchData() {
  if (!(yield* select(appTokenSelector.selector))) {
    return;
  }
  yield* put(ProfileRequestAction());
  yield* put(ProfileStatusRequestAction());
  yield* put(FilterModalRequestAction());
  yield* put(AppConfigRequestAction());
  const { dataArray } = yield* call(getBannerHomeService);
  yield* put(EventsForCategorySuccessAction(dataArray));
}

export const renderFailedWatcher = [
  latest(RenderFailedAction, crashFlag.set),
  latest(RenderFailedAction, reloadLaunchData),
];
