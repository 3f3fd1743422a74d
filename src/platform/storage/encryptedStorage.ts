import AsyncStorage from '@react-native-async-storage/async-storage';
import { AFTER_FIRST_UNLOCK, deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';

import { createTaskQueue } from './createTaskQueue';
import type { KeyValueStorage } from './types';

// SecureStore allows 2048 bytes per value, and a character takes up to 4.
const PARTS = /.{1,512}/gsu;

// A push message may start the app while the phone is locked.
const STORE_OPTIONS = { keychainAccessible: AFTER_FIRST_UNLOCK };

const toStoreKey = (key: string) => key.replace(/[^\w.-]/g, '_');

/**
 * A key's head, e.g. "a.3", names the active copy and its number of parts. It lives in AsyncStorage, which is wiped on
 * uninstall; the iOS keychain is not, and would otherwise restore the old session.
 */
function partKeys(key: string, head: string | null): string[] {
  const [copy, count] = (head ?? '').split('.');
  return Array.from({ length: Number(count) || 0 }, (_, part) => `${key}.${copy}.${part}`);
}

const remove = (keys: string[]) => Promise.all(keys.map(key => deleteItemAsync(key)));

async function read(key: string): Promise<string | null> {
  const head = await AsyncStorage.getItem(key);
  const parts = await Promise.all(partKeys(key, head).map(part => getItemAsync(part)));
  return head && parts.join('');
}

/** Writes to the inactive copy, so that an interrupted write leaves the old value intact. */
async function write(key: string, value: string): Promise<void> {
  const oldHead = await AsyncStorage.getItem(key);
  const parts = value.match(PARTS) ?? [];
  const head = `${oldHead?.startsWith('a') ? 'b' : 'a'}.${parts.length}`;
  await Promise.all(
    partKeys(key, head).map((partKey, index) => setItemAsync(partKey, parts[index] ?? '', STORE_OPTIONS)),
  );
  await AsyncStorage.setItem(key, head);
  await remove(partKeys(key, oldHead));
}

async function erase(key: string): Promise<void> {
  const head = await AsyncStorage.getItem(key);
  await AsyncStorage.removeItem(key);
  await remove(partKeys(key, head));
}

const enqueue = createTaskQueue();

export const encryptedStorage: KeyValueStorage = {
  getItem: key => enqueue(() => read(toStoreKey(key))),
  setItem: (key, value) => enqueue(() => write(toStoreKey(key), value)),
  removeItem: key => enqueue(() => erase(toStoreKey(key))),
};
