/*
 * Loads both follow lists when the screen mounts, shows them in two tabs and clears their state
 * when it unmounts. Errors from the shared slice take one of two paths: one with a status replaces
 * the tabs with a retry view, and one without a status gives a toast and reloads the data. The tab
 * titles take their counts from the user's profile, which is why the recovery paths that follow an
 * error or a press request the profile too.
 */
import { useCallback, useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { Header as CommonHeader, ShowError } from '@/components/CommonComponents';
import { Page } from '@/components/layout/Page';
import { TopTabs } from '@/components/layout/TopTabs';
import { useChanged } from '@/hooks/lifecycle/useChanged';
import { useAppEvent } from '@/hooks/navigation/useAppEvent';
import { useParams } from '@/hooks/navigation/useParams';
import {
  FollowerFirstLoadAction,
  FollowerRequestAction,
  FollowingFirstLoadAction,
  FollowingRequestAction,
  FollowResetAction,
} from '@/state/FollowReducer/actions';
import { ProfileRequestAction } from '@/state/MyProfile/actions';
import { userProfileSelector } from '@/state/selectors';
import type { RootState } from '@/state/store';
import { AppEvents } from '@/utils/AppEvents';
import { showToastEx } from '@/utils/showToastEx';

import { FollowerTab } from './FollowerTab';
import { FollowingTab } from './FollowingTab';

/** The user's followers and the people they follow. The navigator opens the tab that the `screen` parameter names. */
export function Followers() {
  const { fullname } = useParams<'Followers'>();
  const dispatch = useDispatch();
  // The status is compared with undefined, so even a status of 0 counts as a failed list.
  const error = useSelector(({ FollowReducer }: RootState) => FollowReducer.error);
  // Follow toggles write their changed count into this same profile, so the titles move without
  // waiting for the backend. A missing or empty count is shown as 0.
  const { numberOfFollowers, numberOfFollowing } = useSelector(
    userProfileSelector.selector,
    userProfileSelector.equalityFn,
  );

  // Kept stable by `useCallback`, because the effect below depends on it. A new function on each
  // render would reset and reload the lists each time.
  const load = useCallback(() => {
    dispatch(FollowerFirstLoadAction());
    dispatch(FollowerRequestAction(0));
    dispatch(FollowingFirstLoadAction());
    dispatch(FollowingRequestAction(0));
  }, [dispatch]);

  useEffect(() => {
    load();
    return () => void dispatch(FollowResetAction());
  }, [load, dispatch]);

  // Only a list's failure has a status. After a failed follow or removal the rows no longer show the truth.
  const hasListFailed = error?.status !== undefined;
  // Requesting from offset 0 replaces rows that were changed ahead of the reply, and the profile
  // request does the same for the counts. An empty message falls back to a general text.
  useChanged(error, () => {
    if (error && !hasListFailed) {
      showToastEx(error.message || 'Có lỗi xảy ra');
      dispatch(FollowerRequestAction(0));
      dispatch(FollowingRequestAction(0));
      dispatch(ProfileRequestAction());
    }
  });
  // A returning connection reloads the lists only when they had failed, so lists that loaded well
  // keep their place.
  useAppEvent(AppEvents.CONNECTION_RETURNED, () => hasListFailed && load());

  return (
    <Page>
      <CommonHeader title={fullname || 'Danh sách'} />
      {hasListFailed ? (
        <ShowError
          error={error}
          buttonText="Tải lại"
          onPress={() => {
            load();
            dispatch(ProfileRequestAction());
          }}
        />
      ) : (
        <TopTabs.Navigator backBehavior="none">
          <TopTabs.Screen
            name="FollowerTab"
            component={FollowerTab}
            options={{ title: `Quan tâm bạn (${numberOfFollowers || 0})` }}
          />
          <TopTabs.Screen
            name="FollowingTab"
            component={FollowingTab}
            options={{ title: `Bạn quan tâm (${numberOfFollowing || 0})` }}
          />
        </TopTabs.Navigator>
      )}
    </Page>
  );
}
