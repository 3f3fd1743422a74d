/*
 * Counts notifications as off when the permission is blocked or denied; another result, such as
 * unavailable, doesn't count.
 */
import { checkPermission } from '@/platform/permissions/permissions';

export async function isNotificationTurnOff(): Promise<boolean> {
  const permission = await checkPermission('notifications');
  return permission === 'blocked' || permission === 'denied';
}
