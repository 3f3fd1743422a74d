/*
 * Asks the app's backend for the published version, which is undefined if the answer lacks it.
 */
import { BASE_URL } from '@/platform/buildSettings/settings';

export async function getPublishedVersion(): Promise<string | undefined> {
  const response = await fetch(`${BASE_URL}/desk/storeVersion`);
  const { version } = (await response.json()) as { version?: string };
  return version;
}
