/*
 * Makes the notification endpoints callable. Reads and settings updates go through `checked`, but
 * the calls that mark notifications don't.
 */
import { checked } from '@/services/checked';
import { service } from '@/services/service';

import * as apis from './notificationApis';

export const getNotificationsSevice = checked(service(apis.getNotificationsApi));
export const getTotalUnreadNotificationService = checked(service(apis.getTotalUnreadNotificationApi));
/**
 * Without `checked`, a caller who needs to know whether the marking worked must look at the
 * envelope's `responseCode`.
 */
export const readAllNotificationService = service(apis.readAllNotificationApi);
export const clickAllNotificationService = service(apis.clickAllNotificationApi);
export const maskAsReadANotificationService = service(apis.maskAsReadANotificationApi, (notificationId: number) => ({
  notificationId,
}));
export const getNotificationSettingsService = checked(service(apis.getNotificationSettingsApi));
export const updateNotificationSettingsService = checked(service(apis.updateNotificationSettingsApi));
