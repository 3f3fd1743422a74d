import { ApiError } from '@/models/ApiError';
import type { NotificationRecord } from '@/models/NotificationRecord';
import { getNotificationsSevice } from '@/services/notifications/notificationServices';

import { createPagedList } from '../pagedList/createPagedList';

import { NotificationActionTypes as T } from './actions';

const PAGE_SIZE = 10;

export const notificationList = createPagedList<NotificationRecord>({
  types: {
    ON_FIRST_LOADING: T.ON_FIRST_LOADING,
    LIST_REQUEST: T.NOTIFICATION_REQUEST,
    LIST_SUCCESS: T.NOTIFICATION_SUCCESS,
    LIST_FAILURE: T.NOTIFICATION_FAILURE,
    LIST_REFRESH: '@@notification/NOTIFICATION_REFRESH',
  },
  limit: PAGE_SIZE,
  keyOf: ({ id }) => id,
  async service({ limit, offset }) {
    const { dataArray, pageable } = await getNotificationsSevice({ limit, offset });
    if (!pageable) {
      throw new ApiError(1000, 'Có lỗi xảy ra', 'UNKNOWN');
    }
    return {
      dataArray: dataArray?.map(entry => ({ ...entry, data: entry.data ?? {} })),
      pageable: { limit, offset, last: pageable.last },
    };
  },
});

export const { OnFistLoadAction: NotificationFistLoadAction } = notificationList;

export const NotificationRequestAction = (offset: number) =>
  notificationList.ListRequestAction({ params: { limit: PAGE_SIZE, offset } });
