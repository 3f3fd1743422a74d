/** A browser's tab has no such number. */
export async function clearBadge(): Promise<void> {}
