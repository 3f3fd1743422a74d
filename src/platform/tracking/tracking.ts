import { FACEBOOK_APP_ID } from '@/platform/buildSettings/settings';

/** Asks whether other companies' services in the app may recognise this phone; only iOS has the question. */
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
