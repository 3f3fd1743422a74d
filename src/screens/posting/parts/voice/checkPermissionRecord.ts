import { Platform } from 'react-native';

import { checkPermission, requestPermission } from '@/platform/permissions/permissions';
import { NavigationServices } from '@/utils/NavigationServices';

const ANDROID_13 = 33;

/** Whether recording may start. Opens the permission screen when only the settings can help. */
export async function checkPermissionRecord(): Promise<boolean> {
  try {
    const isAndroid = Platform.OS === 'android';
    const isBlocked = !isAndroid && (await checkPermission('microphone')) === 'blocked';
    const isGranted = !isBlocked && (await requestPermission('microphone')) === 'granted';
    if (isBlocked || (isAndroid && !isGranted)) {
      NavigationServices.navigate('RecordPermission');
    }
    // On older Android, the photo permission is the one for storage.
    const needsStorage = isAndroid && Number(Platform.Version) < ANDROID_13;
    return isGranted && (!needsStorage || (await requestPermission('photos')) === 'granted');
  } catch (error) {
    console.warn(error);
    return false;
  }
}
