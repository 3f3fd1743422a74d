/*
 * Lists the blocked people from BlockReducer and dispatches the actions that load them and lift a
 * block. The component holds no copy of the list: requests go out as actions, and the reducer's
 * rows, paging, error and busy ids come back through the selector. One of three views is drawn: a
 * placeholder during the first load, an error view with a retry button, or the list. On unmount it
 * tells the screen that opened it if an unblock was pressed.
 */
import { useCallback, useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { Header as CommonHeader, ShowError } from '@/components/CommonComponents';
import { Page } from '@/components/layout/Page';
import { FollowerListPlaceholder } from '@/components/people/FollowUserList/FollowerListPlaceholder';
import { FollowUserList } from '@/components/people/FollowUserList/FollowUserList';
import { ErrorPopup } from '@/components/Popup/ErrorPopup';
import { useAppEvent } from '@/hooks/navigation/useAppEvent';
import { useParams } from '@/hooks/navigation/useParams';
import { useReloadAfterBlock } from '@/hooks/people/useReloadAfterBlock';
import { useEffectEvent } from '@/platform/react/useEffectEvent';
import type { BlockedUserItem } from '@/services/block/blockApis';
import {
  BlockingFirstLoadAction,
  BlockingRequestAction,
  BlockInteractRequestAction,
} from '@/state/BlockReducer/actions';
import type { RootState } from '@/state/store';
import { AppColors, AppTheme } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { AppEvents } from '@/utils/AppEvents';

/** The people whom the user has blocked, each with a button that lifts the block. */
export function BlockedUsers() {
  const { reloadProfile } = useParams<'BlockedUsers'>();
  const dispatch = useDispatch();
  const { blockList, pageable, firstLoading, blockRequestStatus, error, loadingUserIds } = useSelector(
    ({ BlockReducer }: RootState) => BlockReducer,
  );

  // Serves the first load, the retry button and the returned connection. The first-load action
  // goes before the request for offset 0.
  const load = useCallback(() => {
    dispatch(BlockingFirstLoadAction());
    dispatch(BlockingRequestAction(0));
  }, [dispatch]);
  useEffect(load, [load]);
  // Reads again from offset 0 but without the first-load action that load() dispatches.
  useReloadAfterBlock(() => dispatch(BlockingRequestAction(0)));
  // An error counts as a failed load only while there are no rows. If a later request fails, the
  // list stays and the error is left to ErrorPopup.
  const hasFailed = !!error && !blockList.length;
  useAppEvent(AppEvents.CONNECTION_RETURNED, () => hasFailed && load());

  // A ref, because the value is read only at unmount and changing it needs no render.
  const hasChanged = useRef(false);
  const reportChange = useEffectEvent(() => hasChanged.current && reloadProfile?.());
  // With no dependencies the cleanup runs at unmount only, and the effect event lets it call the
  // reloadProfile of the latest render.
  useEffect(() => () => void reportChange(), []);

  function unblock({ blockUserId }: BlockedUserItem) {
    // Set as soon as the button is pressed, before any answer, so the profile is also reloaded
    // after an unblock that failed.
    hasChanged.current = true;
    // Someone whose request is still under way is skipped, so quick repeated presses send one
    // request.
    if (!loadingUserIds.includes(blockUserId)) {
      dispatch(BlockInteractRequestAction(blockUserId));
    }
  }

  function loadMore() {
    // Reaching the end again during a load, or after the last page, must not request anything.
    if (blockRequestStatus !== 'REQUEST' && !pageable.last) {
      dispatch(BlockingRequestAction(pageable.offset));
    }
  }

  return (
    <Page>
      <CommonHeader title="Người dùng đã chặn" />
      {firstLoading ? (
        <FollowerListPlaceholder />
      ) : hasFailed ? (
        <ShowError error={error} buttonText="Tải lại" onPress={load} />
      ) : (
        <FollowUserList
          datas={blockList}
          primaryText="Bỏ chặn"
          rightButtonPrimaryStyle={styles.unblock}
          secondaryText="Chặn"
          rightButtonSecondaryStyle={styles.block}
          userIdsInteracting={loadingUserIds}
          onRightPress={unblock}
          onEndReached={loadMore}
          containerStyle={styles.list}
        />
      )}
      <ErrorPopup error={error} rows={blockList} />
    </Page>
  );
}

/**
 * Both button styles have the same width, so the button keeps its size when its label changes.
 */
const styles = StyleSheet.create({
  list: { paddingHorizontal: AppSpaces.S16 },
  unblock: { backgroundColor: AppColors.tertiary_grey_3, paddingHorizontal: 0, width: 90 },
  block: { backgroundColor: AppTheme.colors.primary, paddingHorizontal: 0, width: 90 },
});
