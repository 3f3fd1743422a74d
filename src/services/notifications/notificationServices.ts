import { service } from '@/services/service';

import { getTotalUnreadNotificationApi, readAllNotificationApi } from './notificationApis';

export const getTotalUnreadNotificationService = service(getTotalUnreadNotificationApi);
export const readAllNotificationService = service(readAllNotificationApi);
