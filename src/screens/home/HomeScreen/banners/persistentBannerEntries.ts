/*
 * Fetches the banner's entries from remote config, applies their per-version overrides and picks
 * the one to show. Loading and choosing are separate, so a caller can choose again from the same
 * list without another request. The order of the list is the priority.
 */
import { checkAndShowWhatNew } from '@/flows/whatNew/whatNew';
import { getPublishedVersion } from '@/platform/appStore/appStore';
import { appVersion } from '@/platform/device/device';
import { getAppRemoteConfigService, KEY_DATA_PERSISTENT_BANNER } from '@/services/remoteConfig/remoteConfig';
import { isNotificationTurnOff } from '@/utils/functional/notifications';
import { versionChecker } from '@/utils/functional/versions';

export interface PersistentBannerEntry {
  /**
   * LOCALE_SUB has no case of its own in applies, so such an entry is never chosen.
   */
  type: 'WHAT_NEWS' | 'NEED_UPDATE' | 'OFF_NOTIFICATION' | 'LOCALE_SUB';
  txtTitle?: string;
  txtDes?: string;
  txtBtn?: string;
  /** A URL, or the name of a bundled icon. */
  iconBtn?: string;
  icon?: string;
  bgColor?: string;
  /** Field overrides, keyed by app version. */
  [version: string]: unknown;
}

export type Entries = (PersistentBannerEntry | null)[];

/** Loads the entries from remote config. */
export async function loadEntries(): Promise<Entries | undefined> {
  const { data } = await getAppRemoteConfigService(KEY_DATA_PERSISTENT_BANNER);
  // The value may be JSON text or already parsed. Malformed text rejects the promise, and an empty
  // value becomes undefined.
  const list = data && typeof data === 'string' ? JSON.parse(data) : data;
  return margeDataPersistentBanner(list || undefined);
}

/**
 * The key must equal the version string exactly. With version 2.0.0, { bgColor: 'a', '2.0.0': {
 * bgColor: 'b' } } gets bgColor 'b'; without that key nothing changes, since spreading undefined
 * adds nothing.
 */
const forVersion = (entry: PersistentBannerEntry, version?: string): PersistentBannerEntry =>
  version ? { ...entry, ...(entry[version] as object) } : entry;

/** Applies the installed version's overrides to each entry, and the published version's to an update notice. */
async function margeDataPersistentBanner(entries?: Entries): Promise<Entries | undefined> {
  if (!entries || entries.length === 0) {
    return entries;
  }
  const published = await getPublishedVersion();
  return entries.map(entry => {
    // The installed version's overrides come first and may even change the type that the next line
    // tests. The published version's are applied last, so they win.
    const installed = entry && forVersion(entry, appVersion);
    return installed?.type === 'NEED_UPDATE' ? forVersion(installed, published) : installed;
  });
}

async function applies({ type }: PersistentBannerEntry): Promise<boolean> {
  switch (type) {
    case 'WHAT_NEWS':
      return checkAndShowWhatNew(true);
    case 'NEED_UPDATE': {
      const result = await versionChecker();
      return result === 'suggest_update' || result === 'needed_update';
    }
    case 'OFF_NOTIFICATION':
      return isNotificationTurnOff();
    default:
      return false;
  }
}

/** The first entry that applies to this device. */
export async function chooseEntry(entries: Entries): Promise<PersistentBannerEntry | undefined> {
  // Checks run one after another, so those behind the first match never start. Null entries are
  // skipped.
  for (const entry of entries) {
    if (entry && (await applies(entry))) {
      return entry;
    }
  }
  return undefined;
}
