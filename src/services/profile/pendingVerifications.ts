import { deviceStorage, secureStorage } from '@/platform/storage/storage';
import type { KeyValueStorage } from '@/platform/storage/types';

const storedValue = (storage: KeyValueStorage, key: string) => ({
  read: () => storage.getItem(key),
  /** Removes the entry when called without a value. */
  write: (value?: string) => (value ? storage.setItem(key, value) : storage.removeItem(key)),
});

/** Verifications whose request failed; the next launch retries them. */
export const pendingPhone = storedValue(deviceStorage, 'SYNC_VERIFY_PHONE');
export const pendingFacebookToken = storedValue(secureStorage, 'SYNC_VERIFY_FACEBOOK');

export const clearPendingVerifications = () => Promise.all([pendingPhone.write(), pendingFacebookToken.write()]);
