import { useStore } from 'react-redux';

import { ProfileSuccessAction } from '@/state/MyProfile/actions';
import type { RootState } from '@/state/store';

/** Changes a count of the user's own profile until the profile is loaded again. One that isn't known stays so. */
export function useChangeOwnCount() {
  const { dispatch, getState } = useStore<RootState>();
  return (field: 'numberOfFollowers' | 'numberOfFollowing', change: 1 | -1) => {
    const { userProfile } = getState().MyProfile;
    const count = userProfile[field] ?? '';
    const changed = Number(count) + change;
    if (count !== '' && changed >= 0) {
      dispatch(ProfileSuccessAction({ ...userProfile, [field]: String(changed) }));
    }
  };
}
