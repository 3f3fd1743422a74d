/** Clears the app icon's badge. */
export async function clearBadge(): Promise<void> {
  const { setBadgeCountAsync } = await import('expo-notifications');
  await setBadgeCountAsync(0);
}

/** Removes the app's notifications from the notification centre, and its badge. */
export async function clearNotifications(): Promise<void> {
  const { dismissAllNotificationsAsync } = await import('expo-notifications');
  await dismissAllNotificationsAsync();
  await clearBadge();
}
