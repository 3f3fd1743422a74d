import { FACEBOOK_APP_ID } from '@/platform/buildSettings/settings';

/** Shows the App Tracking Transparency prompt, which only iOS has. */
export async function requestTrackingPermission(): Promise<void> {
  const { requestTrackingPermissionsAsync } = await import('expo-tracking-transparency');
  await requestTrackingPermissionsAsync();
}

export async function initializeFacebook(): Promise<void> {
  if (!FACEBOOK_APP_ID) {
    return;
  }
  const { Settings } = await import('react-native-fbsdk-next');
  Settings.initializeSDK();
}
