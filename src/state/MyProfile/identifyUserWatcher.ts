import { latest } from '@/state/core/watch';
import { setUserId, setUserProperties } from '@/utils/analytics';

import { ProfileSuccessAction } from './actions';

/** Identifies the user in analytics. */
export const identifyUserWatcher = [
  latest(ProfileSuccessAction, ({ payload: profile }) => {
    if (profile) {
      const id = String(profile.id);
      setUserProperties({ id, fullname: profile.fullname });
      setUserId(id);
    }
  }),
];
