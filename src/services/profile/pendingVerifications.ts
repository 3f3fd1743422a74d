import { deviceStorage, secureStorage } from '@/platform/storage/storage';
import type { KeyValueStorage } from '@/platform/storage/types';

const stored = (storage: KeyValueStorage, key: string) => ({
  read: () => storage.getItem(key),
  /** Without a value nothing waits any more. */
  keep: (value?: string) => (value ? storage.setItem(key, value) : storage.removeItem(key)),
});

/** What the signed-in user asked to verify and the backend hasn't taken; the next launch sends it again. */
export const pendingPhone = stored(deviceStorage, 'SYNC_VERIFY_PHONE');
export const pendingFacebookToken = stored(secureStorage, 'SYNC_VERIFY_FACEBOOK');

export const clearPendingVerifications = () => Promise.all([pendingPhone.keep(), pendingFacebookToken.keep()]);
