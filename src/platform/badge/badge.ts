/** Takes the number off the app's icon. */
export async function clearBadge(): Promise<void> {
  const { setBadgeCountAsync } = await import('expo-notifications');
  await setBadgeCountAsync(0);
}
