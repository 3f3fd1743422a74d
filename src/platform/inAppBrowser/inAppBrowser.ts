import { dismissBrowser, getCustomTabsSupportingBrowsersAsync, openBrowserAsync } from 'expo-web-browser';
import { Platform } from 'react-native';

/** Android needs an installed browser that supports Custom Tabs. */
export async function isInAppBrowserAvailable(): Promise<boolean> {
  return Platform.OS !== 'android' || (await getCustomTabsSupportingBrowsersAsync()).browserPackages.length > 0;
}

export async function openInAppBrowser(address: string): Promise<void> {
  await openBrowserAsync(address, {
    dismissButtonStyle: 'close',
    showTitle: true,
    enableBarCollapsing: true,
    enableDefaultShareMenuItem: true,
    // Without the proxy activity, the tab closes when it links back into the app.
    useProxyActivity: false,
  });
}

/** For a screen that a link or a push message opens: iOS would keep the page above it. */
export async function closeInAppBrowser(): Promise<void> {
  if (Platform.OS === 'ios') {
    try {
      await dismissBrowser();
    } catch {
      // No page is open.
    }
  }
}
