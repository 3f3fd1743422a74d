/*
 * Shows the followed people from the follow slice and passes presses on to the navigator or the
 * shared follow toggle. Refreshing asks for offset 0, while reaching the end asks for an offset
 * corrected for people unfollowed in the meantime.
 */
import { useDispatch, useSelector } from 'react-redux';

import { FollowerListPlaceholder } from '@/components/people/FollowUserList/FollowerListPlaceholder';
import { FollowUserList } from '@/components/people/FollowUserList/FollowUserList';
import { type FollowListItem, offersFollow } from '@/models/FollowListItem';
import { FollowingRequestAction } from '@/state/FollowReducer/actions';
import type { RootState } from '@/state/store';
import { NavigationServices } from '@/utils/NavigationServices';

import { followListProps } from './followListProps';
import { useFollowToggle } from './useFollowToggle';

/**
 * A row without a user id, or with id 0, opens nothing.
 */
const openProfile = ({ followUserId }: FollowListItem) =>
  followUserId && NavigationServices.navigate('PublicProfile', { userId: followUserId });

/** The people whom the user follows. */
export function FollowingTab() {
  const dispatch = useDispatch();
  const toggleFollow = useFollowToggle();
  const { followingList, pageableFollowing, followingRequestStatus, firstLoadingFollowing, refreshingFollowing } =
    useSelector(({ FollowReducer }: RootState) => FollowReducer);

  // The end can be reached several times while a page is loading, and the status check keeps that
  // page from being requested twice.
  function loadMore() {
    if (followingRequestStatus !== 'REQUEST' && !pageableFollowing.last) {
      // The backend's list no longer holds the people who have been unfollowed here.
      const unfollowed = followingList.filter(offersFollow).length;
      // With an offset of 10 and two rows unfollowed, the next page starts at 8. Starting at 10
      // would skip the two people who moved up in the backend's list.
      dispatch(FollowingRequestAction(pageableFollowing.offset - unfollowed));
    }
  }

  return firstLoadingFollowing ? (
    <FollowerListPlaceholder />
  ) : (
    <FollowUserList
      {...followListProps}
      datas={followingList}
      refreshing={refreshingFollowing}
      onRefresh={() => dispatch(FollowingRequestAction(0))}
      onEndReached={loadMore}
      onItemPressed={openProfile}
      onRightPress={row => toggleFollow(row, row.followUserId)}
    />
  );
}
