/*
 * Shows the user's followers from the store, with paging, following back and removal. Removal
 * takes three steps that share `chosen`: the dots of a row remember it and open the sheet, the
 * sheet's action opens the confirmation, and only agreeing there removes the follower. The list
 * and the user's own count are changed right away, just before the removal action is dispatched.
 */
import { useRef, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { ConfirmModal } from '@/components/feedback/ConfirmModal';
import { FollowerListPlaceholder } from '@/components/people/FollowUserList/FollowerListPlaceholder';
import { FollowUserList } from '@/components/people/FollowUserList/FollowUserList';
import { ActionSheet, type ActionSheetRef } from '@/components/sheets/ActionSheet';
import type { FollowListItem } from '@/models/FollowListItem';
import {
  FollowerRequestAction,
  RemoveFollowerItemListAction,
  RemoveFollowerUserAction,
} from '@/state/FollowReducer/actions';
import type { RootState } from '@/state/store';
import { NavigationServices } from '@/utils/NavigationServices';

import { followListProps } from './followListProps';
import { useChangeOwnCount } from './useChangeOwnCount';
import { useFollowToggle } from './useFollowToggle';

const FOLLOWER_LIST = 0;

/**
 * With a single action the sheet's handler needn't look at which one was picked; a second one
 * would need that check.
 */
const actions = [{ key: 'remove', title: 'Xóa người theo dõi', icon: 'delete' }] as const;

/**
 * A row without a user id opens nothing.
 */
const openProfile = ({ userId }: FollowListItem) => userId && NavigationServices.navigate('PublicProfile', { userId });

/** The people who follow the user. */
export function FollowerTab() {
  const dispatch = useDispatch();
  const toggleFollow = useFollowToggle();
  const changeOwnCount = useChangeOwnCount();
  const sheet = useRef<ActionSheetRef>(null);
  // Keeps the row through the sheet and the confirmation. It isn't cleared on refusal; the next
  // press on the dots replaces it.
  const [chosen, setChosen] = useState<FollowListItem>();
  const [isConfirming, setConfirming] = useState(false);
  const { followerList, pageableFollower, followerRequestStatus, firstLoadingFollower, refreshingFollower } =
    useSelector(({ FollowReducer }: RootState) => FollowReducer);

  // Skips the call while a page is being fetched or when the last one has been loaded, so that no
  // page is asked for twice.
  function loadMore() {
    if (followerRequestStatus !== 'REQUEST' && !pageableFollower.last) {
      dispatch(FollowerRequestAction(pageableFollower.offset));
    }
  }

  // Closes the dialog first, so it goes away even if the chosen row has no user id, in which case
  // nothing is removed. Otherwise the row leaves the list and the count drops by one without
  // waiting for an answer.
  function removeChosen() {
    setConfirming(false);
    if (chosen?.userId) {
      dispatch(RemoveFollowerItemListAction(FOLLOWER_LIST, chosen.userId));
      changeOwnCount('numberOfFollowers', -1);
      dispatch(RemoveFollowerUserAction(chosen.userId));
    }
  }

  // The placeholder replaces only the list. The sheet and the dialog stand outside that choice, so
  // a first load doesn't unmount them halfway through a removal.
  return (
    <>
      {firstLoadingFollower ? (
        <FollowerListPlaceholder />
      ) : (
        <FollowUserList
          {...followListProps}
          datas={followerList}
          refreshing={refreshingFollower}
          onRefresh={() => dispatch(FollowerRequestAction(0))}
          onEndReached={loadMore}
          onItemPressed={openProfile}
          onRightPress={row => toggleFollow(row, row.userId)}
          onThreeDotsPressd={row => {
            // Remembers the row before the sheet opens, as the sheet itself doesn't know which
            // follower it is for.
            setChosen(row);
            sheet.current?.open();
          }}
        />
      )}
      <ActionSheet
        ref={sheet}
        closeOnPressMask
        title="Hành động"
        rows={actions}
        onSelection={() => setConfirming(true)}
      />
      <ConfirmModal
        visibleModal={isConfirming}
        title="Xóa người theo dõi"
        subTitle="Bạn có chắc chắn muốn xóa người theo dõi này không?"
        primaryText="Đồng ý"
        secondaryText="Từ chối"
        onPrimaryButtonPressed={removeChosen}
        onSencondaryButtonPressed={() => setConfirming(false)}
        onRequestClose={() => setConfirming(false)}
      />
    </>
  );
}
