import { BASE_URL } from '@/platform/buildSettings/settings';

export async function getRemoteText(key: string, fallback = ''): Promise<string> {
  const response = await fetch(`${BASE_URL}/desk/remoteConfig`);
  const texts: Record<string, string | undefined> = await response.json();
  return texts[key] ?? fallback;
}
