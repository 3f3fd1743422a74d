import { useDispatch } from 'react-redux';

import { type FollowListItem, offersFollow } from '@/models/FollowListItem';
import { FollowInteractRequestAction } from '@/state/FollowReducer/actions';

import { useChangeOwnCount } from './useChangeOwnCount';

/** Follows or unfollows the person of a row. Both lists and the user's own count change at once. */
export function useFollowToggle() {
  const dispatch = useDispatch();
  const changeOwnCount = useChangeOwnCount();
  return (row: FollowListItem, userId?: number) => {
    if (userId) {
      dispatch(FollowInteractRequestAction(userId));
      changeOwnCount('numberOfFollowing', offersFollow(row) ? 1 : -1);
    }
  };
}
