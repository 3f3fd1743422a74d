import { Linking } from 'react-native';

import { MORVANI_WEB_DOMAIN } from '@/platform/buildSettings/settings';

/** A browser has no store, so the app's website opens instead. */
export async function requestStoreReview(): Promise<boolean> {
  await Linking.openURL(`https://${MORVANI_WEB_DOMAIN}`);
  return true;
}
