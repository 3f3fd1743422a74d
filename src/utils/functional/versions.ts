import { getPublishedVersion } from '@/platform/appStore/appStore';
import { SENTRY_ENV } from '@/platform/buildSettings/settings';
import { appVersion } from '@/platform/device/device';
import { getRemoteText } from '@/platform/remoteConfig/remoteConfig';
import { REMOTE_CONFIG_KEY } from '@/platform/remoteConfig/types';

export interface Maintaining {
  maintaining: boolean;
  title: string;
  message: string;
}

/** Reads what a remote value, a JSON record by environment, says for this build's environment. */
async function getRemoteEntry<Entry>(key: string, fallback: Entry): Promise<Entry | undefined> {
  const text = await getRemoteText(key, JSON.stringify({ [SENTRY_ENV]: fallback }));
  const entries: Record<string, Entry> | null = text ? JSON.parse(text) : null;
  return entries?.[SENTRY_ENV];
}

const countParts = (version?: string) =>
  typeof version === 'string' && /^\d+(\.\d+)*$/.test(version) ? version.split('.').length : 0;

/** Compares two dotted versions part by part, as numbers. */
export function versionCompare(a?: string, b?: string): 'lesser' | 'equal' | 'greater' | undefined {
  if (typeof a !== 'string' || typeof b !== 'string') {
    return undefined;
  }
  const others = b.split('.').map(Number);
  const parts = a.split('.').map(Number);
  const place = parts.findIndex((part, index) => part !== others[index]);
  if (place < 0) {
    return 'equal';
  }
  return parts[place]! < others[place]! ? 'lesser' : 'greater';
}

/**
 * Whether the store has a newer version, and whether this one is still allowed. What an operator or a store page got
 * wrong answers nothing: it must not lock anyone out.
 */
export async function versionChecker(): Promise<'needed_update' | 'suggest_update' | 'match' | undefined> {
  const published = await getPublishedVersion();
  if (!published) {
    return undefined;
  }
  const minimum = await getRemoteEntry(REMOTE_CONFIG_KEY.minimun_supported_version, '0.1.0');
  const count = countParts(appVersion);
  if (!count || countParts(minimum) !== count || countParts(published) !== count) {
    return undefined;
  }
  switch (versionCompare(appVersion, published)) {
    case 'lesser':
      return versionCompare(appVersion, minimum) === 'lesser' ? 'needed_update' : 'suggest_update';
    case 'equal':
      return 'match';
    default:
      return undefined;
  }
}

const toText = (value: unknown) => (typeof value === 'string' ? value : '');

/** What the operator says about maintenance; nothing unless it is plainly on or off. */
export async function getFirebaseMaintaining(): Promise<Maintaining | undefined> {
  const fallback: Maintaining = { maintaining: false, title: '', message: '' };
  const { maintaining, title, message } = (await getRemoteEntry(REMOTE_CONFIG_KEY.maintaining_status, fallback)) ?? {};
  return typeof maintaining === 'boolean' ? { maintaining, title: toText(title), message: toText(message) } : undefined;
}

/** The pattern of a valid phone number, where the service holds one. */
export const getPhoneRegexValidate = (): Promise<string | undefined> =>
  getRemoteText(REMOTE_CONFIG_KEY.phone_number_regex_validate, '', 0).then(
    text => text || undefined,
    () => undefined,
  );
