import { applicationId } from 'expo-application';
import { Platform } from 'react-native';

/** The latest version in the platform's store, or undefined if the app isn't published. */
export async function getPublishedVersion(): Promise<string | undefined> {
  if (Platform.OS === 'ios') {
    const response = await fetch(`https://itunes.apple.com/lookup?bundleId=${applicationId}&country=vn`);
    const { results } = (await response.json()) as { results: { version: string }[] };
    return results[0]?.version;
  }
  // Google Play has no lookup API, so the version is scraped from the store page.
  const page = await fetch(`https://play.google.com/store/apps/details?id=${applicationId}&hl=en`);
  return /\[\[\["(\d+(?:\.\d+)+)"\]\]/.exec(await page.text())?.[1];
}
