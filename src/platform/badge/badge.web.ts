/** Browser tabs have no badge. */
export async function clearBadge(): Promise<void> {}
