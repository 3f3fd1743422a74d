export const isInAppBrowserAvailable = async (): Promise<boolean> => true;

/** A new tab, whose page can't reach back to the app's. */
export async function openInAppBrowser(address: string): Promise<void> {
  window.open(address, '_blank', 'noopener');
}
