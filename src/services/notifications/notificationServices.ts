import { checked } from '@/services/checked';
import { service } from '@/services/service';

import { getTotalUnreadNotificationApi, readAllNotificationApi } from './notificationApis';

export const getTotalUnreadNotificationService = checked(service(getTotalUnreadNotificationApi));
export const readAllNotificationService = service(readAllNotificationApi);
