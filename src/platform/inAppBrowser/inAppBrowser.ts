import { getCustomTabsSupportingBrowsersAsync, openBrowserAsync } from 'expo-web-browser';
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
