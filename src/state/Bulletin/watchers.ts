import { call, put } from 'typed-redux-saga';

import { getBulletinIndicatorService } from '@/services/forum/forumServices';

import { latest } from '../watch';

import { BadgeCounterRequestAction, BadgeCounterSuccessAction } from './actions';

/** Counts the new threads. Without an answer the last count stays. */
export function* bulletinBadgeWatcher() {
  yield* latest(BadgeCounterRequestAction, function* ({ payload }) {
    try {
      const { data } = yield* call(getBulletinIndicatorService, payload);
      if (data) {
        yield* put(BadgeCounterSuccessAction(data.number));
      }
    } catch {
      // A dot on a tab isn't worth a message.
    }
  });
}
