/** Clears the app icon's badge. */
export async function clearBadge(): Promise<void> {
  const { setBadgeCountAsync } = await import('expo-notifications');
  await setBadgeCountAsync(0);
}
