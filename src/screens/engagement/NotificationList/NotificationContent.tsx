import dayjs from 'dayjs';
import { useCallback, useMemo } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch, useSelector } from 'react-redux';

import { EmptyList, ShowError } from '@/components/CommonComponents';
import { WarningNotificationSetting } from '@/components/feedback/WarningNotificationSetting';
import { PagedList } from '@/components/lists/PagedList';
import { openNotification } from '@/flows/push/openNotification';
import { useArePushesBlocked } from '@/hooks/lifecycle/useArePushesBlocked';
import { useStoredList } from '@/hooks/requests/useStoredList';
import type { ApiError } from '@/models/ApiError';
import type { NotificationRecord } from '@/models/NotificationRecord';
import { isNotiTurnOf } from '@/models/NotificationSettingsData';
import { notificationList, NotificationRequestAction } from '@/state/NotificationReducer/notificationList';
import type { RootState } from '@/state/store';

import { NormalNotificationItem } from './NormalNotificationItem';
import { NotificationItemPlaceHolder } from './NotificationItemPlaceHolder';
import { ReviewNotificationItem } from './ReviewNotificationItem';

const ROW_HEIGHT_PX = 97;

const selectNotifications = (state: RootState) => state.NotificationReducer;

/** The ids of the entries that need a date above them. Stable until these change, so that one entry redraws alone. */
function useDayStarts(list: NotificationRecord[]) {
  const ids = list
    .filter(({ createdAt }, index) => createdAt && !dayjs(createdAt).isSame(list[index - 1]?.createdAt ?? 0, 'day'))
    .map(({ id }) => id)
    .join();
  return useMemo(() => new Set(ids.split(',')), [ids]);
}

interface NotificationContentProps {
  /** Loads from the first page. */
  loadNotification: () => void;
  onFollowFailed: (error: ApiError) => void;
}

export function NotificationContent({ loadNotification, onFollowFailed }: NotificationContentProps) {
  const dispatch = useDispatch();
  const { bottom } = useSafeAreaInsets();
  const source = useStoredList(notificationList, selectNotifications);
  const { settings, getStatus } = useSelector((state: RootState) => state.NotificationSettings);
  const areBlocked = useArePushesBlocked();
  const hasSettings = !!settings || getStatus === 'SUCCESS';
  const dayStarts = useDayStarts(source.list);

  const renderRow = useCallback(
    (notification: NotificationRecord) => {
      const row = { notification, startsDay: dayStarts.has(String(notification.id)) };
      return notification.typeName === 'RECEIVE_RATING' ? (
        <ReviewNotificationItem {...row} />
      ) : (
        <NormalNotificationItem {...row} onPress={openNotification} onFollowFailed={onFollowFailed} />
      );
    },
    [dayStarts, onFollowFailed],
  );

  if (source.status === 'FAILURE') {
    return <ShowError error={source.error ?? {}} buttonText="Tải lại" onPress={loadNotification} />;
  }
  if (source.firstLoading) {
    return <NotificationItemPlaceHolder />;
  }
  return (
    <PagedList
      source={source}
      renderRow={renderRow}
      estimatedRowHeight={ROW_HEIGHT_PX}
      contentContainerStyle={{ paddingBottom: bottom }}
      ListHeaderComponent={
        areBlocked || (hasSettings && isNotiTurnOf(settings)) ? (
          <WarningNotificationSetting isNotiTurnOf={() => isNotiTurnOf(settings)} />
        ) : null
      }
      emptyView={<EmptyList title="DANH SÁCH TRỐNG" />}
      onRefresh={() => dispatch(NotificationRequestAction(0))}
    />
  );
}
