export const isInAppBrowserAvailable = async (): Promise<boolean> => true;

/** Opens a new tab with no access to `window.opener`. */
export async function openInAppBrowser(address: string): Promise<void> {
  window.open(address, '_blank', 'noopener');
}

/** The page has a tab of its own. */
export const closeInAppBrowser = async (): Promise<void> => undefined;
