import { applicationId } from 'expo-application';
import { Platform } from 'react-native';

/** The app's latest version in the platform's store, or nothing before its first release there. */
export async function getPublishedVersion(): Promise<string | undefined> {
  if (Platform.OS === 'ios') {
    const answer = await fetch(`https://itunes.apple.com/lookup?bundleId=${applicationId}&country=vn`);
    const { results } = (await answer.json()) as { results: { version: string }[] };
    return results[0]?.version;
  }
  // Google Play has no lookup: its page holds the version as text between brackets.
  const page = await fetch(`https://play.google.com/store/apps/details?id=${applicationId}&hl=en`);
  return /\[\[\["(\d+(?:\.\d+)+)"\]\]/.exec(await page.text())?.[1];
}
