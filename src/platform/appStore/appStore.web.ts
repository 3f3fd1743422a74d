import { BASE_URL } from '@/platform/buildSettings/settings';

export async function getPublishedVersion(): Promise<string | undefined> {
  const answer = await fetch(`${BASE_URL}/desk/storeVersion`);
  const { version } = (await answer.json()) as { version?: string };
  return version;
}
