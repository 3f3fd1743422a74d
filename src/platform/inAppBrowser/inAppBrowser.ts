import { getCustomTabsSupportingBrowsersAsync, openBrowserAsync } from 'expo-web-browser';
import { Platform } from 'react-native';

/** Android shows pages inside an app only by a browser that offers it. */
export async function isInAppBrowserAvailable(): Promise<boolean> {
  return Platform.OS !== 'android' || (await getCustomTabsSupportingBrowsersAsync()).browserPackages.length > 0;
}

export async function openInAppBrowser(address: string): Promise<void> {
  await openBrowserAsync(address, {
    dismissButtonStyle: 'close',
    showTitle: true,
    enableBarCollapsing: true,
    enableDefaultShareMenuItem: true,
    // Opened without the proxy, the page closes once it leads back into the app.
    useProxyActivity: false,
  });
}
