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

/** Reads this environment's entry from a remote config value, which is a JSON object keyed by environment. */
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
  const firstDifference = parts.findIndex((part, index) => part !== others[index]);
  if (firstDifference < 0) {
    return 'equal';
  }
  return parts[firstDifference]! < others[firstDifference]! ? 'lesser' : 'greater';
}

/**
 * Checks whether the store has a newer version and whether this one is still supported. A malformed version resolves
 * with undefined, so that a configuration mistake can't lock users out.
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

/** The maintenance status from the remote config; undefined unless its flag is a boolean. */
export async function getFirebaseMaintaining(): Promise<Maintaining | undefined> {
  const fallback: Maintaining = { maintaining: false, title: '', message: '' };
  const { maintaining, title, message } = (await getRemoteEntry(REMOTE_CONFIG_KEY.maintaining_status, fallback)) ?? {};
  return typeof maintaining === 'boolean' ? { maintaining, title: toText(title), message: toText(message) } : undefined;
}

/**
 * The phone number pattern from the remote config, if there is one.
 * @unused Numbers are checked by the app's own pattern.
 */
export const getPhoneRegexValidate = (): Promise<string | undefined> =>
  getRemoteText(REMOTE_CONFIG_KEY.phone_number_regex_validate, '', 0).then(
    text => text || undefined,
    () => undefined,
  );
