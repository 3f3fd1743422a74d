import { BASE_URL } from '@/platform/buildSettings/settings';

export async function getRemoteText(key: string, fallback = ''): Promise<string> {
  const answer = await fetch(`${BASE_URL}/desk/remoteConfig`);
  const texts: Record<string, string | undefined> = await answer.json();
  return texts[key] ?? fallback;
}
