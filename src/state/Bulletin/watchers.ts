import { call, put } from 'typed-redux-saga';

import { getBulletinIndicatorService } from '@/services/forum/forumServices';
import { latest } from '@/state/core/watch';

import { BadgeCounterRequestAction, BadgeCounterSuccessAction } from './actions';

/** Loads the number of new threads. On failure the last count is kept. */
export const bulletinBadgeWatcher = [
  latest(BadgeCounterRequestAction, function* ({ payload }) {
    try {
      const { data } = yield* call(getBulletinIndicatorService, payload);
      if (data) {
        yield* put(BadgeCounterSuccessAction(data.number));
      }
    } catch {
      // A tab badge isn't worth an error message.
    }
  }),
];
