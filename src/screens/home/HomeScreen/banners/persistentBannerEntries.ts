import { checkAndShowWhatNew } from '@/flows/whatNew/whatNew';
import { getPublishedVersion } from '@/platform/appStore/appStore';
import { appVersion } from '@/platform/device/device';
import { getAppRemoteConfigService, KEY_DATA_PERSISTENT_BANNER } from '@/services/remoteConfig/remoteConfig';
import { isNotificationTurnOff } from '@/utils/functional/notifications';
import { versionChecker } from '@/utils/functional/versions';

export interface PersistentBannerEntry {
  type: 'WHAT_NEWS' | 'NEED_UPDATE' | 'OFF_NOTIFICATION' | 'LOCALE_SUB';
  txtTitle?: string;
  txtDes?: string;
  txtBtn?: string;
  /** A link, or the name of one of the app's icons. */
  iconBtn?: string;
  icon?: string;
  bgColor?: string;
  /** Under a version of the app: the fields that differ for it. */
  [version: string]: unknown;
}

export type Entries = (PersistentBannerEntry | null)[];

/** What the operator has to say, if anything. */
export async function loadEntries(): Promise<Entries | undefined> {
  const { data } = await getAppRemoteConfigService(KEY_DATA_PERSISTENT_BANNER);
  const list = data && typeof data === 'string' ? JSON.parse(data) : data;
  return margeDataPersistentBanner(list || undefined);
}

const forVersion = (entry: PersistentBannerEntry, version?: string): PersistentBannerEntry =>
  version ? { ...entry, ...(entry[version] as object) } : entry;

/** Gives each entry its texts for the installed version, and an update notice those for the version on offer. */
export async function margeDataPersistentBanner(entries?: Entries): Promise<Entries | undefined> {
  if (!entries || entries.length === 0) {
    return entries;
  }
  const published = await getPublishedVersion();
  return entries.map(entry => {
    const installed = entry && forVersion(entry, appVersion);
    return installed?.type === 'NEED_UPDATE' ? forVersion(installed, published) : installed;
  });
}

async function applies({ type }: PersistentBannerEntry): Promise<boolean> {
  switch (type) {
    case 'WHAT_NEWS':
      return checkAndShowWhatNew(true);
    case 'NEED_UPDATE': {
      const verdict = await versionChecker();
      return verdict === 'suggest_update' || verdict === 'needed_update';
    }
    case 'OFF_NOTIFICATION':
      return isNotificationTurnOff();
    default:
      return false;
  }
}

/** The first entry that is true of this phone. */
export async function chooseEntry(entries: Entries): Promise<PersistentBannerEntry | undefined> {
  for (const entry of entries) {
    if (entry && (await applies(entry))) {
      return entry;
    }
  }
  return undefined;
}
