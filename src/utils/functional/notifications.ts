import { checkPermission } from '@/platform/permissions/permissions';

/** Whether the phone keeps the app's notifications from the user. */
export async function isNotificationTurnOff(): Promise<boolean> {
  const answer = await checkPermission('notifications');
  return answer === 'blocked' || answer === 'denied';
}
