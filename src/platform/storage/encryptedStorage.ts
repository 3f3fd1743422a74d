import AsyncStorage from '@react-native-async-storage/async-storage';
import { AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY, deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';

import { createTaskQueue } from './createTaskQueue';
import type { KeyValueStorage } from './types';

// SecureStore allows 2048 bytes per value, and a character takes up to 4.
const PARTS = /.{1,512}/gsu;

// A push message may start the app while the phone is locked. A backup must not carry a session to another phone.
const STORE_OPTIONS = { keychainAccessible: AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

const toStoreKey = (key: string) => key.replace(/[^\w.-]/g, '_');

/**
 * A key's head, e.g. "a.3", names the active copy and its number of parts. It lives in AsyncStorage, which is wiped on
 * uninstall; the iOS keychain is not, and would otherwise restore the old session.
 */
const HEAD = /^[ab]\.\d+$/;

function partKeys(key: string, head = ''): string[] {
  const [copy, count] = head.split('.');
  return Array.from({ length: Number(count) || 0 }, (_, part) => `${toStoreKey(key)}.${copy}.${part}`);
}

const remove = (keys: string[]) => Promise.all(keys.map(key => deleteItemAsync(key)));

/** Earlier versions of the app stored the value itself in AsyncStorage, in plain text. */
async function find(key: string) {
  const entries = await AsyncStorage.multiGet([...new Set([toStoreKey(key), key])]);
  const values = entries.flatMap(([, value]) => value ?? []);
  return { head: values.find(value => HEAD.test(value)), plainText: values.find(value => !HEAD.test(value)) };
}

async function read(key: string): Promise<string | null> {
  const { head, plainText } = await find(key);
  if (plainText) {
    // Encrypts it, or deletes it if there is an encrypted value already. If that fails, the next launch tries again.
    await (head ? AsyncStorage.removeItem(key) : write(key, plainText)).catch(() => undefined);
  }
  if (!head) {
    return plainText ?? null;
  }
  const parts = await Promise.all(partKeys(key, head).map(part => getItemAsync(part)));
  return parts.join('');
}

/** Writes to the inactive copy, so that an interrupted write leaves the old value intact. */
async function write(key: string, value: string): Promise<void> {
  const { head: oldHead, plainText } = await find(key);
  const parts = value.match(PARTS) ?? [];
  const head = `${oldHead?.startsWith('a') ? 'b' : 'a'}.${parts.length}`;
  const newKeys = partKeys(key, head);
  // Overwriting a leftover part would keep the protection class that it was created with.
  await remove(newKeys);
  await Promise.all(newKeys.map((partKey, index) => setItemAsync(partKey, parts[index]!, STORE_OPTIONS)));
  await AsyncStorage.setItem(toStoreKey(key), head);
  if (plainText && key !== toStoreKey(key)) {
    await AsyncStorage.removeItem(key);
  }
  await remove(partKeys(key, oldHead));
}

async function erase(key: string): Promise<void> {
  const { head } = await find(key);
  await AsyncStorage.multiRemove([toStoreKey(key), key]);
  await remove(partKeys(key, head));
}

const enqueue = createTaskQueue();

export const encryptedStorage: KeyValueStorage = {
  getItem: key => enqueue(() => read(key)),
  setItem: (key, value) => enqueue(() => write(key, value)),
  removeItem: key => enqueue(() => erase(key)),
};
